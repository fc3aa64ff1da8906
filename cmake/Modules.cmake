set(modules)

# Two precompiled headers serve all: one for the app, and one with the test library on top.
file(CONFIGURE OUTPUT prelude.cpp CONTENT "")
function(prelude name)
  add_library(${name} OBJECT ${CMAKE_BINARY_DIR}/prelude.cpp)
  # It names its own build folder, so it stays out of the cache.
  set_target_properties(${name} PROPERTIES AUTOMOC OFF CXX_COMPILER_LAUNCHER "")
  target_link_libraries(${name} PRIVATE Qt6::Quick)
  target_precompile_headers(${name} PRIVATE <QQmlEngine> <QQmlComponent> <QQuickItem> <QQuickWindow> <QJsonArray> <QJsonDocument>
    <QJsonObject> <QProperty> <QPointer> <QDateTime> <QDir> <QElapsedTimer> <QGuiApplication> <QRegularExpression> <QTcpSocket>
    <QTimer> <QUuid> <QtQml/qqml.h> <QtQml/qqmlprivate.h> <algorithm> <array> <coroutine> <deque> <functional> <map> <memory>
    <mutex> <numeric> <optional> <ranges> <set> <span> <vector> ${ARGN})

  # ccache reads this sum in place of the compiled header, which is large, and differs from one build folder to the next.
  set(header ${CMAKE_BINARY_DIR}/CMakeFiles/${name}.dir/cmake_pch.hxx)
  add_custom_command(OUTPUT ${header}.pch.sum DEPENDS ${header} COMMAND md5sum < ${header} > ${header}.pch.sum)
  add_custom_target(${name}_sum DEPENDS ${header}.pch.sum)
endfunction()
prelude(prelude)
prelude(test_prelude <gtest/gtest.h> <gmock/gmock.h>)
target_link_libraries(test_prelude PRIVATE GTest::gtest GTest::gmock)

function(precompiled target)
  set(prelude prelude)
  if(target STREQUAL darts-tests)
    set(prelude test_prelude)
  endif()
  target_precompile_headers(${target} REUSE_FROM ${prelude})
  add_dependencies(${target} ${prelude}_sum)
endfunction()

function(capital name result)
  string(SUBSTRING ${name} 0 1 first)
  string(TOUPPER ${first} first)
  string(SUBSTRING ${name} 1 -1 rest)
  set(${result} ${first}${rest} PARENT_SCOPE)
endfunction()

# files(code src/game): all C++ files below a folder. Adding one changes no list.
function(files result folder)
  file(GLOB_RECURSE found CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/${folder}/*.cpp ${CMAKE_SOURCE_DIR}/${folder}/*.h)
  set(${result} ${found} PARENT_SCOPE)
endfunction()

# moc watches only the files that it knows: when one was added or is gone, make it look again.
function(watch target code)
  if(NOT "${code}" STREQUAL "${${target}_code}")
    file(REMOVE ${CMAKE_BINARY_DIR}/${target}_autogen/timestamp)
    set(${target}_code "${code}" CACHE INTERNAL "")
  endif()
endfunction()

# qmllint looks at a screen again when it has changed; a clean build looks at all. Nothing may include or import a module
# that its own doesn't use.
function(lint name code screens)
  set(resources)
  set(allowed)
  foreach(module ${${name}_uses} ${name})
    list(APPEND allowed ${${module}_uri} ${${module}_folders})
    if(${module}_has_screens)
      list(APPEND resources --resource ${CMAKE_BINARY_DIR}/.rcc/${module}_raw_qml_0.qrc)
    endif()
    string(REPLACE "." "_" uri ${${module}_uri})
    list(APPEND resources --resource ${CMAKE_BINARY_DIR}/.rcc/qmake_${uri}.qrc)
  endforeach()
  file(MAKE_DIRECTORY ${CMAKE_BINARY_DIR}/linted)
  set(stamps ${CMAKE_BINARY_DIR}/linted/${name}_order)
  add_custom_command(OUTPUT ${stamps} DEPENDS ${code} ${screens} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} VERBATIM
    COMMENT "order of ${name}" COMMAND cmake/check-order ${allowed} -- ${code} ${screens} COMMAND touch ${stamps})
  foreach(screen ${screens})
    string(MAKE_C_IDENTIFIER ${screen} stamp)
    set(stamp ${CMAKE_BINARY_DIR}/linted/${stamp})
    add_custom_command(OUTPUT ${stamp} DEPENDS ${screen} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} COMMENT "qmllint ${screen}"
      COMMAND Qt6::qmllint -I ${CMAKE_BINARY_DIR} ${resources} ${screen}
      COMMAND touch ${stamp})
    list(APPEND stamps ${stamp})
  endforeach()
  add_custom_target(${name}_lint ALL DEPENDS ${stamps})
  add_dependencies(${name}_lint ${name})
endfunction()

# A screen's compiled code is a table of bytes: reading the precompiled header once for each takes far longer than all of them.
function(compile_screens_together name)
  get_target_property(compiled ${name} SOURCES)
  list(FILTER compiled INCLUDE REGEX "/\\.rcc/qmlcache/.*_qml\\.cpp$")
  set_source_files_properties(${compiled} PROPERTIES HEADER_FILE_ONLY ON)
  set(includes)
  foreach(file ${compiled})
    file(RELATIVE_PATH file ${CMAKE_BINARY_DIR} ${file})
    string(APPEND includes "#include \"${file}\"\n")
  endforeach()
  set(together ${CMAKE_BINARY_DIR}/${name}_screens.cpp)
  file(CONFIGURE OUTPUT ${together} CONTENT "${includes}")
  set_source_files_properties(${together} PROPERTIES SKIP_AUTOGEN ON OBJECT_DEPENDS "${compiled}")
  target_sources(${name} PRIVATE ${together})
endfunction()

# module(board USES players): src/board is one library and the QML module Darts.Board. It may use src/players and all that this
# uses. With PART_OF game, it is Darts.Game.Board: Darts.Game and its later parts bring it along, and leave its folders out.
function(module name)
  cmake_parse_arguments(ARG "" "PART_OF" "DIR;USES" ${ARGN})
  set(own Darts)
  foreach(word ${ARG_PART_OF} ${name})
    capital(${word} word)
    string(APPEND own .${word})
  endforeach()
  string(REPLACE "." "/" folder ${own})
  if(NOT ARG_DIR)
    set(ARG_DIR src/${name})
  endif()
  set(${name}_uri ${own} CACHE INTERNAL "")
  set(${name}_folders ${ARG_DIR} CACHE INTERNAL "")
  set(${name}_whole "${ARG_PART_OF}" CACHE INTERNAL "")

  set(uses ${ARG_USES})
  foreach(used ${ARG_USES})
    list(APPEND uses ${${used}_uses})
  endforeach()
  list(REMOVE_DUPLICATES uses)
  set(${name}_uses ${uses} CACHE INTERNAL "")
  set(modules ${modules} ${name} PARENT_SCOPE)

  set(code)
  set(screens)
  foreach(dir ${ARG_DIR})
    files(found ${dir})
    list(APPEND code ${found})
    file(GLOB_RECURSE found CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} ${dir}/*.qml)
    list(APPEND screens ${found})
  endforeach()

  list(FILTER code EXCLUDE REGEX "/src/[a-z]+/plugins/")  # libraries of their own

  # qmllint finds a C++ base class in another module only through its import.
  set(dependencies)
  set(parts)
  foreach(used ${uses})
    if(${used}_whole AND ${used}_whole MATCHES "^(${name}|${ARG_PART_OF})$")
      list(APPEND parts ${${used}_uri})
      list(JOIN ${used}_folders "|" taken)
      list(FILTER code EXCLUDE REGEX "(${taken})/")
      list(FILTER screens EXCLUDE REGEX "(${taken})/")
    else()
      list(APPEND dependencies ${${used}_uri})
    endif()
  endforeach()

  set(${name}_has_screens "${screens}" CACHE INTERNAL "")
  foreach(screen ${screens})
    get_filename_component(alias ${screen} NAME)
    set_source_files_properties(${screen} PROPERTIES QT_RESOURCE_ALIAS ${alias})
    file(STRINGS ${screen} singleton REGEX "^pragma Singleton")
    if(singleton)
      set_source_files_properties(${screen} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
    endif()
  endforeach()

  qt_add_library(${name} STATIC ${code})
  set_target_properties(${name} PROPERTIES QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
  set(CMAKE_AUTOMOC OFF)  # for the libraries that hold its resources
  qt_add_qml_module(${name} URI ${own} VERSION 1.0 RESOURCE_PREFIX / NO_PLUGIN NO_LINT DEPENDENCIES QtQuick ${dependencies}
    IMPORTS ${parts} OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/${folder} QML_FILES ${screens})
  if(screens)
    compile_screens_together(${name})
  endif()
  target_link_libraries(${name} PUBLIC Qt6::Quick Qt6::QuickControls2 ${ARG_USES})
  target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
  watch(${name} "${code}")
  lint(${name} "${code}" "${screens}")

  precompiled(${name})

  # The generated type registration includes headers by their bare names.
  set(places)
  foreach(file ${code})
    get_filename_component(place ${file} DIRECTORY)
    list(APPEND places ${place})
  endforeach()
  list(REMOVE_DUPLICATES places)
  set_property(SOURCE ${CMAKE_BINARY_DIR}/${name}_qmltyperegistrations.cpp APPEND PROPERTY INCLUDE_DIRECTORIES ${places})
endfunction()

# program(darts main.cpp): a program with all modules so far. Naming each one's registration keeps the linker from dropping it.
function(program name)
  set(declarations)
  set(names)
  foreach(module ${modules})
    string(REPLACE "." "_" uri ${${module}_uri})
    string(APPEND declarations "void qml_register_types_${uri}();\n")
    list(APPEND names qml_register_types_${uri})
  endforeach()
  list(JOIN names ", " names)
  file(CONFIGURE OUTPUT ${name}_modules.cpp CONTENT "${declarations}[[gnu::used]] void (*const modules[])() = {${names}};\n")
  add_executable(${name} ${ARGN} ${CMAKE_CURRENT_BINARY_DIR}/${name}_modules.cpp)
  target_link_libraries(${name} PRIVATE ${modules})
  precompiled(${name})
  watch(${name} "${ARGN}")
endfunction()

set(modules)

# One precompiled header for all: it takes longer to build than any file that uses it.
file(CONFIGURE OUTPUT prelude.cpp CONTENT "")
add_library(prelude OBJECT ${CMAKE_BINARY_DIR}/prelude.cpp)
set_target_properties(prelude PROPERTIES AUTOMOC OFF)
target_link_libraries(prelude PRIVATE Qt6::Quick)
target_precompile_headers(prelude PRIVATE <QQmlEngine> <QQmlComponent> <QQuickItem> <QQuickWindow> <QJsonArray> <QJsonDocument>
  <QJsonObject> <QProperty> <QPointer> <QtQml/qqml.h> <QtQml/qqmlprivate.h> <algorithm> <array> <coroutine> <functional> <map>
  <memory> <mutex> <optional> <ranges> <span> <vector>)

# ccache reads this sum in place of the header's 170 MB, which would cost it a second for every file.
set(prelude_header ${CMAKE_BINARY_DIR}/CMakeFiles/prelude.dir/cmake_pch.hxx.gch)
add_custom_command(OUTPUT ${prelude_header}.sum DEPENDS ${prelude_header} COMMAND md5sum < ${prelude_header} > ${prelude_header}.sum)
add_custom_target(prelude_sum DEPENDS ${prelude_header}.sum)

function(precompiled target)
  target_precompile_headers(${target} REUSE_FROM prelude)
  add_dependencies(${target} prelude_sum)
endfunction()

function(uri_of name result)
  string(SUBSTRING ${name} 0 1 first)
  string(TOUPPER ${first} first)
  string(SUBSTRING ${name} 1 -1 rest)
  set(${result} Darts.${first}${rest} PARENT_SCOPE)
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

# qmllint looks at a screen again when it has changed; a clean build looks at all.
function(lint name screens)
  set(stamps)
  set(resources)
  foreach(module ${${name}_uses} ${name})
    if(${module}_has_screens)
      list(APPEND resources --resource ${CMAKE_BINARY_DIR}/.rcc/${module}_raw_qml_0.qrc)
    endif()
    uri_of(${module} uri)
    string(REPLACE "." "_" uri ${uri})
    list(APPEND resources --resource ${CMAKE_BINARY_DIR}/.rcc/qmake_${uri}.qrc)
  endforeach()
  file(MAKE_DIRECTORY ${CMAKE_BINARY_DIR}/linted)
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

# module(game USES board): src/game is one library and the QML module Darts.Game. It may use src/board and all that this uses.
function(module name)
  cmake_parse_arguments(ARG "" "DIR" "USES" ${ARGN})
  uri_of(${name} own)
  string(REPLACE "." "/" folder ${own})
  if(NOT ARG_DIR)
    set(ARG_DIR src/${name})
  endif()

  set(uses ${ARG_USES})
  foreach(used ${ARG_USES})
    list(APPEND uses ${${used}_uses})
  endforeach()
  list(REMOVE_DUPLICATES uses)
  set(${name}_uses ${uses} CACHE INTERNAL "")
  set(modules ${modules} ${name} PARENT_SCOPE)

  files(code ${ARG_DIR})
  file(GLOB_RECURSE screens CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} ${ARG_DIR}/*.qml)
  set(${name}_has_screens "${screens}" CACHE INTERNAL "")
  foreach(screen ${screens})
    get_filename_component(alias ${screen} NAME)
    set_source_files_properties(${screen} PROPERTIES QT_RESOURCE_ALIAS ${alias})
    file(STRINGS ${screen} singleton REGEX "^pragma Singleton")
    if(singleton)
      set_source_files_properties(${screen} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
    endif()
  endforeach()

  # qmllint finds a C++ base class in another module only through its import.
  set(imports)
  foreach(used ${uses})
    uri_of(${used} uri)
    list(APPEND imports ${uri})
  endforeach()
  qt_add_library(${name} STATIC ${code})
  set_target_properties(${name} PROPERTIES QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
  qt_add_qml_module(${name} URI ${own} VERSION 1.0 RESOURCE_PREFIX / NO_PLUGIN NO_LINT DEPENDENCIES QtQuick ${imports}
    OUTPUT_DIRECTORY ${CMAKE_BINARY_DIR}/${folder} QML_FILES ${screens})
  target_link_libraries(${name} PUBLIC Qt6::Quick Qt6::QuickControls2 ${ARG_USES})
  target_include_directories(${name} PUBLIC ${CMAKE_SOURCE_DIR}/src)
  watch(${name} "${code}")
  lint(${name} "${screens}")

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
    uri_of(${module} uri)
    string(REPLACE "." "_" uri ${uri})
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

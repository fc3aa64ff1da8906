/*
 * Pins down how the text conversions treat odd input. The parsers and table readers answer bad
 * input with the caller's fallback, the hex readers with an empty result, and base64Decode with an
 * exception. The last test is a table of results with one edge case or more in many rows.
 */
#include "diagnostics/uncalled/StringConversions.h"
#include "support/AppTest.h"

using namespace StringTools;

TEST(StringToolsTest, BadNumbersGiveTheFallback) {
  EXPECT_EQ(ParseInt(" -12 ", 7), -12);
  // 2147483648 is one more than an int can hold, so it counts as bad here, while ParseLong below
  // accepts it.
  for (const char* bad : {"", "12a", "1.5", "2147483648", "0x10"}) EXPECT_EQ(ParseInt(bad, 7), 7) << bad;
  EXPECT_EQ(ParseLong("+2147483648", 7), 2147483648);
  EXPECT_EQ(ParseFloat("1.5", 7), 1.5f);
  EXPECT_EQ(ParseDouble("one", 7), 7);
  EXPECT_FALSE(ParseBool("FALSE", true));
  // "0" is no spelling of false: the result is the fallback, true.
  EXPECT_TRUE(ParseBool("0", true));
}

TEST(StringToolsTest, TablesAreReadThroughTheirText) {
  const QJsonObject table = {{"uid", 123456789012345LL}, {"text", "12"}, {"blank", "   "}, {"null", QJsonValue()}, {"yes", true}};
  EXPECT_EQ(HashtableReturnLong(table, "uid", 0), 123456789012345);
  EXPECT_EQ(HashtableReturnInt(table, "text", 0), 12);
  // The last argument decides whether a text of blanks counts as missing.
  EXPECT_EQ(HashtableReturnValue(table, "blank", "-", true), "-");
  EXPECT_EQ(HashtableReturnValue(table, "blank", "-", false), "   ");
  EXPECT_EQ(ParseKey(table, "null", "-"), "-");
  EXPECT_TRUE(HashtableReturnBool(table, "yes", false));
  EXPECT_EQ(HashtableReturnArrayList(table, "text", {1}), QJsonArray{1});
}

TEST(StringToolsTest, DamagedHexGivesNothing) {
  // The length is given because the first byte is zero and would otherwise end the text.
  const QByteArray bytes("\0\xAB", 2);
  EXPECT_EQ(ByteArrayToHexString(bytes), "00 AB ");
  EXPECT_EQ(HexStringToByteArray("0 0ab "), bytes);
  for (const char* bad : {"00A", "00AG", "00äb"}) EXPECT_EQ(HexStringToByteArray(bad), "") << bad;
  EXPECT_EQ(Hex2Ascii("4X"), "");
  EXPECT_EQ(Hex2UCS2("00ZZ"), "");
  EXPECT_THROW(base64Decode("a*b"), std::exception);
}

TEST(StringToolsTest, Converts) {
  // Some rows traced: é and the byte E9 have no ASCII form and become "?", 3F in hex. A single
  // digit at the end is filled up by PackH but dropped by Hex2Ascii. FFFF is read as a signed
  // 16-bit number. 01FF shifted left by three bits is 0FF8.
  const std::pair<QString, QString> cases[] = {
      {Bin2Hex(PackH("abc")), "ABC0"},
      {QString::number(hex2Dec("FFFF")), "-1"},
      {hex2Bin("a", 8), "00001010"},
      {bin2Hex("11111"), "1F"},
      {Ascii2HexPadL("Aé", "FF", 3), "FF413F"},
      {Ascii2HexPadR("AB", "FF", 1), "4142"},
      {Hex2Ascii("41E94"), "A?"},
      {UCS22Hex("A镖"), "00419556"},
      {Hex2UCS2("00419556"), "A镖"},
      {base64Decode(base64Encode("Grüße")), "Grüße"},
      {UnicodeDencode(R"(\u9556\n\\n\.\u12\)"), "镖\n\\n.u12\\"},
      {RestoreNewLine(R"(a\r\nb)"), "a\r\nb"},
      {DecodeHtmlChars("&#x41;b&#xZZ;&#x42"), "AbZZ;42"},
      {ConvertSpecialWordOfFileName("C:/a:b?"), "C:/a：b？"},
      {PhoneNumber2TLV("+1234"), "1C32F4"},
      {Encode_CDMA_USerData("01FF"), "0FF8"},
      {Decode_CDMA_UserData("000FF8"), "FF"},
      {ShowHexString("30313233343536373839").section("\r\n", 3, 3),
       "00000000  30 31 32 33 34 35 36 37 38 39 FF FF FF FF FF FF   0123456789......"},
  };
  for (const auto& [got, wanted] : cases) EXPECT_EQ(got, wanted);
}

/*
 * Checks the helpers for digests, encryption, large amounts, screen measures, object trees and
 * random draws against fixed results. Amounts are whole numbers of hundredths throughout, so 150
 * stands for 1.50; showing them and reading them back both rest on that. The random tests seed the
 * shared generator or draw so often that chance hardly matters.
 */
#include "framework/log/c_log.h"
#include "framework/tools/big_num.h"
#include "framework/tools/md5.h"
#include "framework/tools/random_helper.h"
#include "framework/tools/utils.h"
#include "framework/tools/xxtea.h"
#include "tests/framework/game_test.h"

#include <set>

namespace framework {
namespace {

using Helpers = GameTest;

std::string Hex(std::string_view bytes) {
    std::string digits;
    // The cast is needed because char may be signed, and a negative value would print with a minus
    // sign.
    for (const char byte : bytes) digits += fmt::format("{:02x}", uint8_t(byte));
    return digits;
}

TEST(Digest, MatchesTheStandard) {
    EXPECT_EQ(MD5(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(MD5("message digest"), "f96b697d7cb7938d525a2f31aaf161d0");
    // 62 bytes leave no room in a 64-byte block for the padding and the length, so a second block
    // is needed.
    EXPECT_EQ(MD5("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789"),
              "d174ab98d277d9f5a5611c2c9f419d9f");
    // 80 bytes fill more than one block of input.
    EXPECT_EQ(MD5("12345678901234567890123456789012345678901234567890123456789012345678901234567890"),
              "57edf4a22be3c955ac49da2e2107b67a");
}

TEST(Cipher, MatchesTheKnownFiles) {
    // Output comes in words of four bytes, one more than the text fills: "Hello" takes two and
    // gives twelve bytes. Empty text stays empty.
    const struct {
        std::string_view text, key, cipher;
    } cases[] = {
        {"a", "rubFen", "d3368d0d4714425b"},
        {"Hello", "rubFen", "1cf3f9454968d72890b544ba"},
        {R"({"gold":120})", "FoGuNarv", "fd5a7ade3ab6b08c70faa65fa0bc689a"},
        {"你好", "TolvaRemik", "4d6d5a0579ed31442440e64e"},
        {"abcd", "", "74c68be25517af4b"},
        {"", "rubFen", ""},
    };
    for (const auto& [text, key, cipher] : cases) EXPECT_EQ(Hex(XXTEAHelper::Encrypt(text, key)), cipher) << text;

    // The same key with a zero after each letter, as in UTF-16, but without the last zero.
    const std::vector<uint8_t> bytes = {'r', 0, 'u', 0, 'b', 0, 'F', 0, 'e', 0, 'n'};
    const std::string cipher = XXTEAHelper::Encrypt("Hello", bytes);
    EXPECT_EQ(Hex(cipher), cases[1].cipher) << "both forms of the key must give the same result";
    EXPECT_EQ(XXTEAHelper::Decrypt(cipher, bytes), "Hello");
}

TEST(Cipher, GivesBackEveryLengthAndRefusesWhatIsDamaged) {
    std::string text;
    // The step adds a byte after `length` has grown, so the text is always `length` bytes long.
    // All remainders of the four-byte words are met this way.
    for (int length = 0; length < 70; ++length, text += char(length * 37)) {
        const std::string cipher = XXTEAHelper::Encrypt(text, "rubFen");
        EXPECT_EQ(XXTEAHelper::Decrypt(cipher, "rubFen"), text);
        if (length == 0) continue;
        // A wrong key must give no value at all instead of garbled text.
        EXPECT_FALSE(XXTEAHelper::Decrypt(cipher, "another"));
        // Three bytes less no longer make whole words.
        EXPECT_FALSE(XXTEAHelper::Decrypt(cipher.substr(0, cipher.size() - 3), "rubFen"));
    }
}

TEST_F(Helpers, ShowLargeNumbersShort) {
    // Before the symbols are set, the result is empty and the lack is logged.
    EXPECT_EQ(BigNumExtension::BigToString(100), "");
    EXPECT_EQ(log.Count("大数据表未配置"), 1);

    BigNumExtension::SetBigNumSymbol({{3, "K"}, {6, "M"}, {9, "B"}});
    // Three digits are kept at most and the rest is cut, not rounded: 2345 is 23.45 and shows
    // 23.4, 99999 shows 999. From 100000, which is 1000.00, the symbol K takes over.
    const std::pair<BigInteger, std::string> cases[] = {
        {0, "0"},
        {5, "0.05"},
        {10, "0.10"},
        {99, "0.99"},
        {100, "1"},
        {150, "1.50"},
        {345, "3.45"},
        {1000, "10"},
        {2345, "23.4"},
        {10000, "100"},
        {10050, "100"},
        {12345, "123"},
        {99999, "999"},
        {100000, "1.00K"},
        {123456, "1.23K"},
        {1234567, "12.3K"},
        {123456789, "1.23M"},
        {12345678912, "123M"},
        {1234567890123456789, "12.3B"},
    };
    for (const auto& [amount, text] : cases) EXPECT_EQ(BigNumExtension::BigToString(amount), text) << amount;
}

TEST_F(Helpers, ReadShownNumbersBackToTheLastDigit) {
    BigNumExtension::SetBigNumSymbol({{3, "K"}, {6, "M"}, {9, "B"}});
    // The result is the amount in hundredths: 1.03K is 1030.00 and becomes 103000.
    const std::pair<std::string, std::string> cases[] = {
        {"", "0"},
        {"0", "0"},
        {"123", "12300"},
        {"0.05", "5"},
        {"1.03K", "103000"},
        {"1.5K", "150000"},
        {"12.3B", "1230000000000"},
        {"1.2345678K", "12345678"},
        {"5 pots", "5 pots00"},
    };
    for (const auto& [shown, digits] : cases) EXPECT_EQ(BigNumExtension::GetLargeNumStr(shown), digits) << shown;
}

TEST(Amounts, AreCalculatedExactly) {
    using Big = BigNumExtension;
    const BigInteger huge("123456789012345678901234567890");
    EXPECT_FLOAT_EQ(Big::Division(huge, 1), 1.2345679e29f);
    EXPECT_FLOAT_EQ(Big::Division(50000, 100), 500);
    EXPECT_EQ(Big::Division(0, 100), 0);
    // The factor counts as the decimal .1, not as its nearest binary fraction; otherwise the last
    // digits of so long a number would be wrong.
    EXPECT_EQ(Big::MulityWithFloat(huge, .1), BigInteger("12345678901234567890123456789"));
    EXPECT_EQ(Big::MulityWithFloat(BigInteger(1000), -.05f), -50);
    EXPECT_EQ(Big::MulityWithFloat(BigInteger(1'000'000), .0005f), 500);
    EXPECT_EQ(Big::MulityWithTest(0, 2.5f), 1);
    EXPECT_EQ(Big::DivideBy(1000, 2.5f), 400);
    // Each value is split into its decimal digits and the count of those behind the point: 1.25
    // gives 125 and 2.
    const std::tuple<float, int64_t, int> written[] = {
        {1.25f, 125, 2}, {-.1f, -1, 1}, {7, 7, 0}, {.00003f, 3, 5}, {1e10f, 10'000'000'000, 0}};
    for (const auto& [value, whole, behindPoint] : written) {
        // Starting at -1 shows that the count is written even when it is 0.
        int digits = -1;
        EXPECT_EQ(Big::FloatToInt(value, digits), whole);
        EXPECT_EQ(digits, behindPoint) << value;
    }
    EXPECT_EQ(Big::GetPowByString(" 0120 ", false, true), 12000);
    EXPECT_EQ(Big::GetPowByString("1.5", false, false), 0);
    EXPECT_EQ(Big::GetPowByString("1.5", true, true), 100);
    EXPECT_EQ(Big::GetDigit(123456), 3);
    // 1000 is 10.00, whose cube 1000.00 is 100000 in hundredths.
    EXPECT_EQ(Big::Pow(BigInteger(1000), 3), 100000);

    // Plain doubles would miss both results: .1 * 3 is slightly more than .3, and 1 - .9 slightly
    // less than .1.
    EXPECT_EQ(Big::MultiplyFloat(.1, 3), .3);
    EXPECT_EQ(Big::ReductDouble(1, .9), .1);

    // From 0 to 100 at 10 each the plain gain is 1000. The first boost overlaps the second half
    // and doubles it, adding 500; the second begins where the time ends and the third ends before
    // it begins, so neither adds anything.
    const OfflineAdd boosts[] = {{50, 150, 10000}, {100, 200, 10000}, {30, 20, 10000}};
    EXPECT_EQ(Big::OfflineGain(0, 100, 10, {}), 1000);
    EXPECT_EQ(Big::OfflineGain(0, 100, 10, boosts), 1500);
    EXPECT_EQ(Big::OfflineGain(100, 0, 10, boosts), 0) << "the clock was set back";
}

TEST_F(Helpers, MeasureAndEmpty) {
    EXPECT_FLOAT_EQ(Utils::GetInchesFromPixels(192), 2) << "without a screen, 96 pixels are an inch";
    EXPECT_FLOAT_EQ(Utils::GetCentimetersFromPixels(192), 5.08f);

    Object& vase = Object::Create("vase");
    const Ref<Object> rose = &Object::Create("rose", &vase), leaf = &Object::Create("leaf", rose.Get());
    Object::Create("tulip", &vase);
    Utils::ClearChild(vase);
    EXPECT_EQ(vase.ChildCount(), 0);
    // The grandchild must go too, and at once, without waiting for a frame.
    EXPECT_FALSE(rose || leaf);

    // The upper bound is excluded: of 1, 2 and 3 only 2 is left. With nothing left the next call
    // throws instead of drawing for ever.
    EXPECT_EQ(Utils::RandomId(1, 4, {1, 3}), 2);
    EXPECT_THROW(Utils::RandomId(1, 3, {1, 2}), GameFrameException);
}

TEST_F(Helpers, DrawWithinTheirBounds) {
    Random::Shared().Seed(7);
    // The draws are distinct and exclude the upper bound, so three from 0 to 2 must be all of
    // them; four are impossible.
    EXPECT_THAT(RandomHelper::Randoms(3, 0, 3), testing::UnorderedElementsAre(0, 1, 2));
    EXPECT_TRUE(RandomHelper::Randoms(4, 0, 3).empty());
    EXPECT_EQ(log.Count("随机次数[4]大于区间值[3]"), 1);
    EXPECT_TRUE(RandomHelper::RandomPercent(100));
    EXPECT_FALSE(RandomHelper::RandomPercent(0));

    std::set<LogTAG> tags;
    for (int i = 0; i < 1000; ++i) tags.insert(RandomHelper::RandomEnum<LogTAG>());
    EXPECT_EQ(tags.size(), NamesOf(LogTAG()).size());

    const std::vector<RandomObject> rows = {{0}, {1}, {9}, {0}};
    int drawn[4] = {};
    // The result points into `rows`, so subtracting the start gives the index.
    for (int i = 0; i < 1000; ++i) ++drawn[RandomHelper::GetRandomWeight(rows) - rows.data()];
    EXPECT_EQ(drawn[0] + drawn[3], 0);
    // Weight 9 of 10 means about 900 of 1000 draws; 40 is more than four standard deviations.
    EXPECT_NEAR(drawn[2], 900, 40);
    const std::vector<RandomObject> weightless(2);
    // Without any weight the first row is returned.
    EXPECT_EQ(RandomHelper::GetRandomWeight(weightless), &weightless[0]);
}

TEST(Shuffle, NeverLeavesTheLastInItsPlace) {
    std::set<std::vector<int>> orders;
    for (int i = 0; i < 200; ++i) {
        std::vector<int> list = {1, 2, 3};
        RandomHelper::Shuffle(list);
        orders.insert(list);
    }
    // The 3 changes places with the 1 or the 2, so two of the six orders occur. The set keeps them
    // sorted, which fixes their order here.
    EXPECT_THAT(orders, testing::ElementsAre(std::vector{1, 3, 2}, std::vector{3, 2, 1}));
}

}  // namespace
}  // namespace framework

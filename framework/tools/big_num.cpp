/*
 * Prints, parses and calculates with amounts of unlimited size, which are integers counting
 * hundredths of a unit. BigToString shortens an amount to a few digits and a unit name, and
 * GetLargeNumStr turns such a text back into the digits of hundredths. Both need the names from
 * SetBigNumSymbol, which are kept per session. Factors with decimals are applied as decimal text
 * and integer arithmetic, so large amounts don't pass through floating point.
 */
#include "framework/tools/big_num.h"

#include "engine/core/session.h"
#include "engine/core/strings.h"
#include "framework/exception.h"
#include "framework/log/c_log.h"

#include <boost/multiprecision/cpp_dec_float.hpp>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

namespace framework {

namespace {
// The first name stands for `width` zeros, the second for twice as many, and so on.
struct Symbols {
    std::vector<std::string> names;
    size_t width = 0;
};
Symbols& Known() { return Session::Current().Get<Symbols>(); }

BigInteger TenTo(unsigned exponent) { return boost::multiprecision::pow(BigInteger(10), exponent); }

using Decimal = boost::multiprecision::cpp_dec_float_50;
Decimal ToDecimal(double value) { return Decimal(fmt::format("{:.15g}", value)); }

template <class Number>
BigInteger Multiply(const BigInteger& amount, Number factor) {
    // Replaces an infinite factor by the largest finite one, which can be written in digits.
    factor = std::clamp(factor, std::numeric_limits<Number>::lowest(), std::numeric_limits<Number>::max());
    char buffer[512];
    std::string text(buffer, std::to_chars(buffer, std::end(buffer), factor, std::chars_format::fixed).ptr);
    const size_t point = text.find('.');
    const unsigned decimals = point == std::string::npos ? 0 : unsigned(text.size() - point - 1);
    std::erase(text, '.');
    const bool isNegative = text[0] == '-';
    // A number with a zero in front would be read as octal.
    text.erase(0, std::min(text.find_first_not_of("-0"), text.size() - 1));
    // Multiplies before dividing, so that only the final result loses its fraction.
    const BigInteger product = amount * BigInteger(text) / TenTo(decimals);
    return isNegative ? -product : product;
}
}  // namespace

void BigNumExtension::SetBigNumSymbol(std::map<int, std::string> symbols) {
    if (symbols.empty() || symbols.begin()->first < 2) return CLog::Error("The table of large numbers is invalid.");
    // Only the smallest magnitude is used as a number; the other keys just give the order. The
    // names must therefore stand for equal steps, like 3, 6 and 9.
    Known() = {{}, size_t(symbols.begin()->first)};
    for (auto& [magnitude, name] : symbols) Known().names.push_back(std::move(name));
}

std::string BigNumExtension::BigToString(const BigInteger& amount) {
    const auto& [names, width] = Known();
    if (names.empty()) {
        CLog::Warning("大数据表未配置");
        return "";
    }
    if (amount == 0) return "0";

    std::string digits = amount.str(), unit;
    const size_t length = digits.size();
    // The last two digits are hundredths, so this asks whether the whole part has more than
    // `width` digits. With a width of 3, 123456 is cut to "1234", gets one group and ends as
    // "1.23" with the first name.
    if (length > width + 2) {
        digits.resize(length - 2);
        const size_t groups = (digits.size() + width - 1) / width - 1;
        unit = names[std::min(groups, names.size()) - 1];
        digits.insert(digits.size() - groups * width, ".");
    } else {
        // Pads to three digits, so that 5 becomes "0.05".
        digits.insert(0, length < 3 ? 3 - length : 0, '0');
        digits.insert(digits.size() - 2, ".");
    }
    digits.resize(std::min<size_t>(digits.size(), 4));

    const size_t point = digits.find('.');
    const bool isWhole = digits.find_first_not_of('0', point + 1) == std::string::npos;
    // Drops a point left at the end, as in "123.", and zero decimals of small amounts: 500 gives
    // "5". Longer amounts keep them, as in "10.0" with a unit.
    if (point != std::string::npos && (point == 3 || (isWhole && length <= 5))) digits.resize(point);
    return digits + unit;
}

std::string BigNumExtension::GetLargeNumStr(std::string_view shown) {
    if (shown.empty()) return "0";
    const size_t end = shown.find_last_of("0123456789") + 1;
    const std::string_view unit = shown.substr(end);
    const auto& [names, width] = Known();
    const auto found = std::ranges::find(names, unit);
    if (!unit.empty() && found == names.end()) return std::string(shown) + "00";

    std::string digits(shown.substr(0, end));
    // Two zeros for the hundredths and `width` more for each step of the unit. With a width of 3,
    // "1.23" and the first name need 5 zeros less 2 decimals, which gives "123000".
    const size_t zeros = 2 + (unit.empty() ? 0 : size_t(found - names.begin() + 1) * width);
    const size_t point = digits.find('.'), decimals = point == std::string::npos ? 0 : end - point - 1;
    std::erase(digits, '.');
    digits.append(zeros - std::min(zeros, decimals), '0');
    return digits.erase(0, std::min(digits.find_first_not_of('0'), digits.size() - 1));
}

BigInteger BigNumExtension::GetPowByString(std::string_view text, bool cutsFraction, bool isInUnits) {
    if (cutsFraction) text = text.substr(0, text.find('.'));
    text = Trim(text);
    const bool isNegative = text.starts_with('-');
    if (isNegative || text.starts_with('+')) text.remove_prefix(1);
    // A text with anything but digits after the sign gives 0, not an error.
    if (text.empty() || text.find_first_not_of("0123456789") != std::string_view::npos) return 0;
    text.remove_prefix(std::min(text.find_first_not_of('0'), text.size() - 1));
    const BigInteger number = BigInteger(std::string(text)) * (isInUnits ? 100 : 1);
    return isNegative ? -number : number;
}

BigInteger BigNumExtension::FloatToInt(float value, int& digits) {
    char buffer[64];
    std::string text(buffer, std::to_chars(buffer, std::end(buffer), value, std::chars_format::fixed).ptr);
    // Without a point this is the last position, which makes `digits` 0. 2.5 gives 25 with
    // `digits` 1.
    const size_t point = std::min(text.find('.'), text.size() - 1);
    digits = int(text.size() - 1 - point);
    std::erase(text, '.');
    return GetPowByString(text, false, false);
}

// Returns the power of ten of the whole part: 12345 hundredths are 123 units and give 2.
int BigNumExtension::GetDigit(const BigInteger& amount) { return int(BigInteger(amount / 100).str().size()) - 1; }

float BigNumExtension::Division(const BigInteger& a, const BigInteger& b) {
    if (a == 0 || b == 0) return 0;
    // Converts the exact fraction as a whole, because either amount alone may exceed the range of
    // a float.
    return boost::multiprecision::cpp_rational(a, b).convert_to<float>();
}

BigInteger BigNumExtension::DivideBy(const BigInteger& amount, float divisor) {
    // The divisor counts in whole hundredths, so one closer to 0 than 0.01 throws like 0 does. 250
    // divided by 2.5 is 250 * 100 / 250 = 100.
    const auto hundredths = int64_t(100 * divisor);
    if (hundredths == 0) throw GameFrameException("An amount can not be divided by {}.", divisor);
    return amount * 100 / hundredths;
}

BigInteger BigNumExtension::MulityWithFloat(const BigInteger& amount, double factor) {
    return Multiply(amount, factor);
}
BigInteger BigNumExtension::MulityWithFloat(const BigInteger& amount, float factor) { return Multiply(amount, factor); }

BigInteger BigNumExtension::MulityWithTest(const BigInteger& amount, float factor) {
    const BigInteger product = amount * int64_t(10000000 * factor) / 10000000;
    // The result is never 0, even for an amount of 0.
    return product == 0 ? BigInteger(1) : product;
}

// Works on the first three digits and the power of ten separately, since the amount may not fit a
// float. For 400 units squared, 4.00 gives 16 and the magnitude 2 * 2 = 4, so the result is 16 *
// 10000 units, times 100 for the hundredths.
BigInteger BigNumExtension::Pow(const BigInteger& amount, float exponent) {
    const std::string digits = BigInteger(amount / 100).str();
    const auto digit = [&](size_t place) { return place < digits.size() ? digits[place] - '0' : 0; };
    const float mantissa = std::pow(float(digit(0)) + float(digit(1)) / 10 + float(digit(2)) / 100, exponent);
    const float magnitude = float(digits.size() - 1) * exponent;
    const auto whole = int(magnitude);
    // The fraction of the magnitude can't go into the integer power of ten, so it multiplies the
    // mantissa: 1.5 gives 10 and a factor of about 3.16.
    const float rest = std::pow(10.f, magnitude - float(whole));
    return MulityWithFloat(TenTo(unsigned(std::max(whole, 0))), mantissa * rest) * 100;
}

double BigNumExtension::MultiplyFloat(double x, double y) { return double(ToDecimal(x) * ToDecimal(y)); }
double BigNumExtension::ReductDouble(double x, double y) { return double(ToDecimal(x) - ToDecimal(y)); }

BigInteger BigNumExtension::OfflineGain(int start, int end, const BigInteger& perUnit,
                                        std::span<const OfflineAdd> boosts) {
    if (end <= start) return 0;  // the clock was set back
    BigInteger extra = 0;
    for (const OfflineAdd& boost : boosts) {
        // Skips boosts that ended before the absence or begin after it.
        if (start >= boost.endTime || boost.starTime >= end) continue;
        if (boost.starTime >= boost.endTime) {
            Console::Warning("离线增量收益结束时间不能小于开始时间");
            continue;
        }
        // Counts only the overlap with the absence, and `multiple` is in ten-thousandths. For 10
        // per unit from 0 to 100, a boost of 5000 from 50 to 200 adds 10 * 50 * 5000 / 10000 = 250
        // to the basic 1000. Overlapping boosts add up.
        extra += perUnit * (std::min(end, boost.endTime) - std::max(start, boost.starTime)) * boost.multiple;
    }
    // Divides once after the sum, so that the boosts don't each lose a fraction.
    return perUnit * (end - start) + extra / 10000;
}

}  // namespace framework

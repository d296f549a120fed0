/*
 * Wraps BitConverter and UTF-8 encoding for turning values into bytes and back, and converts
 * between pixels, inches and centimeters. The byte methods keep no state. The length methods all
 * read ScreenDpi through Dpi, so it must be set before the first of them is called.
 */
using System.Text;

namespace Orvane;

/// <summary>Values to bytes in the machine's order and back, and lengths on the screen.</summary>
public static class ZConverter
{
    private const float InchesToCentimeters = 2.54f;
    private const float CentimetersToInches = 0.3937008f;

    /// <summary>Pixels per inch; nobody but the caller knows them.</summary>
    public static float ScreenDpi { get; set; }

    /// <summary>
    /// Bytes follow this order, so data exchanged with a machine of the other order must be
    /// reversed by the caller.
    /// </summary>
    public static bool IsLittleEndian => BitConverter.IsLittleEndian;

    /// <summary>
    /// The argument's static type picks the overload and so the number of bytes: a literal 3 is an
    /// int and gives four, while a byte widens to short and gives two.
    /// </summary>
    public static byte[] GetBytes(bool value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(char value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(short value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(ushort value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(int value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(uint value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(long value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(ulong value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(float value) => BitConverter.GetBytes(value);
    public static byte[] GetBytes(double value) => BitConverter.GetBytes(value);
    /// <summary>
    /// Writes neither a length nor an end mark, so whoever stores the bytes among others must
    /// record how many there are.
    /// </summary>
    public static byte[] GetBytes(string value) => Encoding.UTF8.GetBytes(value);

    /// <summary>
    /// Any byte but 0 reads as true. Like the other numeric readers, it throws when too few bytes
    /// remain from startIndex on.
    /// </summary>
    public static bool GetBoolean(byte[] value, int startIndex = 0) => BitConverter.ToBoolean(value, startIndex);
    public static char GetChar(byte[] value, int startIndex = 0) => BitConverter.ToChar(value, startIndex);
    public static short GetInt16(byte[] value, int startIndex = 0) => BitConverter.ToInt16(value, startIndex);
    public static ushort GetUInt16(byte[] value, int startIndex = 0) => BitConverter.ToUInt16(value, startIndex);
    public static int GetInt32(byte[] value, int startIndex = 0) => BitConverter.ToInt32(value, startIndex);
    public static uint GetUInt32(byte[] value, int startIndex = 0) => BitConverter.ToUInt32(value, startIndex);
    public static long GetInt64(byte[] value, int startIndex = 0) => BitConverter.ToInt64(value, startIndex);
    public static ulong GetUInt64(byte[] value, int startIndex = 0) => BitConverter.ToUInt64(value, startIndex);
    public static float GetSingle(byte[] value, int startIndex = 0) => BitConverter.ToSingle(value, startIndex);
    public static double GetDouble(byte[] value, int startIndex = 0) => BitConverter.ToDouble(value, startIndex);
    /// <summary>
    /// Decodes the whole array, so a caller must cut out the text's bytes first.
    /// </summary>
    public static string GetString(byte[]? value) => Encoding.UTF8.GetString(value ?? throw new ArgumentException("Value is invalid."));

    /// <summary>
    /// At 96 pixels per inch, 192 pixels are 192 * 2.54 / 96 = 5.08 centimeters.
    /// </summary>
    public static float GetCentimetersFromPixels(int pixels) => pixels * InchesToCentimeters / Dpi();
    public static float GetPixelsFromCentimeters(float centimeters) => centimeters * CentimetersToInches * Dpi();
    public static float GetInchesFromPixels(int pixels) => pixels / Dpi();
    public static float GetPixelsFromInches(float inches) => Dpi() * inches;

    /// <summary>
    /// An unset ScreenDpi is 0 and throws here, as a float division by it would quietly give
    /// infinity or NaN.
    /// </summary>
    private static float Dpi() => ScreenDpi > 0 ? ScreenDpi : throw new InvalidOperationException("You must set screen DPI first.");
}

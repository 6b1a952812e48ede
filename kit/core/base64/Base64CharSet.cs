namespace Modules.Corvex.Utilities;

/// <summary>The standard alphabet, both ways.</summary>
public static class Base64CharSet
{
    public const int MaxSize = 64;
    public const byte PadCharacter = (byte)'=';
    public const string EncodeLookup = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

    private const byte Invalid = 66;

    private static readonly byte[] values = CreateDecodeLookup();

    /// <summary>The value of each byte; anything above 63 is not in the alphabet.</summary>
    public static ReadOnlySpan<byte> DecodeLookup => values;

    private static byte[] CreateDecodeLookup()
    {
        byte[] lookup = new byte[256];
        Array.Fill(lookup, Invalid);
        for (int value = 0; value < MaxSize; value++)
            lookup[EncodeLookup[value]] = (byte)value;
        return lookup;
    }
}

namespace Modules.Corvex.Utilities;

/// <summary>Reads the bytes behind Base64 text. Blanks and line breaks are no part of it.</summary>
public sealed class Base64Reader(Stream baseStream, bool autoDisposeBaseStream = false) : IDisposable
{
    private const int CharactersPerGroup = 4;

    private int buffer;
    private int bufferLength;
    private bool isDisposed;

    public Stream BaseStream => baseStream;

    public bool AutoDisposeBaseStream => autoDisposeBaseStream;

    /// <summary>The next byte, or -1 at the end of the text.</summary>
    public int ReadByte()
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        if (bufferLength < 8 && !ReadGroup())
            return -1;
        bufferLength -= 8;
        return (buffer >> bufferLength) & 255;
    }

    /// <summary>How many bytes were read: fewer than asked for only at the end.</summary>
    public int Read(byte[] bytes, int offset, int count)
    {
        var space = bytes.AsSpan(offset, count);
        for (int i = 0; i < space.Length; i++)
        {
            int value = ReadByte();
            if (value < 0)
                return i;
            space[i] = (byte)value;
        }
        return space.Length;
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        if (AutoDisposeBaseStream)
            BaseStream.Dispose();
    }

    private bool ReadGroup()
    {
        buffer = bufferLength = 0;
        bool isPadded = false;
        for (int i = 0; i < CharactersPerGroup; i++)
        {
            int character = BaseStream.ReadByte();
            if (character < 0)
                return i == 0 ? false : throw new EndOfStreamException("Unexpected end of stream.");
            // One character alone holds no byte, so at least two come before the padding, and none behind it.
            isPadded |= character == Base64CharSet.PadCharacter && i >= 2;
            if (isPadded && character == Base64CharSet.PadCharacter)
                continue;
            int value = Base64CharSet.DecodeLookup[character];
            if (isPadded || value >= Base64CharSet.MaxSize)
                throw new FormatException("Non-valid character in base64");
            buffer = (buffer << 6) | value;
            bufferLength += 6;
        }
        return true;
    }
}

namespace Modules.Corvex.Utilities;

/// <summary>
/// Writes bytes as Base64 text. After each flush the text is complete and padded; bytes that come later go on in its last group,
/// which needs a stream that can go back.
/// </summary>
public sealed class Base64Writer(Stream baseStream, bool autoDisposeBaseStream = false) : IDisposable
{
    private const int BytesPerGroup = 3;

    private int buffer;
    private int bufferIndex;
    private bool isFlushed = true;
    private bool isDisposed;

    public Stream BaseStream => baseStream;

    public bool AutoDisposeBaseStream => autoDisposeBaseStream;

    public void Write(byte value)
    {
        ObjectDisposedException.ThrowIf(isDisposed, this);
        isFlushed = false;
        buffer |= value << (16 - 8 * bufferIndex);
        bufferIndex++;
        if (bufferIndex == BytesPerGroup)
            Flush();
    }

    public void Write(byte[] bytes, int offset, int count)
    {
        foreach (byte value in bytes.AsSpan(offset, count))
            Write(value);
    }

    public void Flush()
    {
        if (isFlushed)
            return;
        if (bufferIndex == BytesPerGroup)
        {
            WriteGroup();
            buffer = bufferIndex = 0;
        }
        else
        {
            long begin = BaseStream.Position;
            WriteGroup();
            BaseStream.Position = begin;
        }
        isFlushed = true;
    }

    public void Dispose()
    {
        if (isDisposed)
            return;
        isDisposed = true;
        // Nothing will complete the last group any more: whoever writes on does so behind it.
        if (bufferIndex > 0)
            WriteGroup();
        if (AutoDisposeBaseStream)
            BaseStream.Dispose();
    }

    private void WriteGroup()
    {
        Span<byte> characters = stackalloc byte[4];
        for (int i = 0; i < characters.Length; i++)
            characters[i] = i <= bufferIndex ? (byte)Base64CharSet.EncodeLookup[(buffer >> (18 - 6 * i)) & 63] : Base64CharSet.PadCharacter;
        BaseStream.Write(characters);
    }
}

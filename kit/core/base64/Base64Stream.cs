/*
 * Picks a reader or a writer when it is built and leaves the other null, so the direction is fixed
 * for life. Reads and writes go to the one that was picked, and a call in the wrong direction ends
 * in NotSupportedException. An encoding stream must be disposed or flushed at the end, because one
 * or two bytes may still wait in the writer for their group of three.
 */
namespace Modules.Corvex.Utilities;

public enum Base64StreamMode
{
    Encode = 0,
    Decode = 1,
}

/// <summary>Base64 in one direction, as a stream. The stream below stays open.</summary>
public sealed class Base64Stream : Stream
{
    private readonly Stream baseStream;
    private readonly Base64Reader? reader;
    private readonly Base64Writer? writer;
    private bool isDisposed;

    public Base64Stream(Stream baseStream, Base64StreamMode mode)
    {
        this.baseStream = baseStream;
        if (mode == Base64StreamMode.Encode)
            writer = new Base64Writer(baseStream);
        else if (mode == Base64StreamMode.Decode)
            reader = new Base64Reader(baseStream);
        else
            throw new NotImplementedException($"Mode {mode}");
    }

    public override bool CanRead => !isDisposed && reader is not null && baseStream.CanRead;

    public override bool CanWrite => !isDisposed && writer is not null && baseStream.CanWrite;

    public override bool CanSeek => false;

    public override long Length => throw new NotSupportedException();

    public override long Position
    {
        get => throw new NotSupportedException();
        set => throw new NotSupportedException();
    }

    private Base64Reader Reader => reader ?? throw WrongWay();

    private Base64Writer Writer => writer ?? throw WrongWay();

    public override int ReadByte() => Reader.ReadByte();

    public override int Read(byte[] buffer, int offset, int count) => Reader.Read(buffer, offset, count);

    public override void WriteByte(byte value) => Writer.Write(value);

    public override void Write(byte[] buffer, int offset, int count) => Writer.Write(buffer, offset, count);

    public override void Flush()
    {
        // Uses the field and not the property, so that flushing a decoding stream doesn't throw.
        // With an incomplete group, say after 4 bytes, the writer puts out padded text and moves
        // back to the group's start, so the base stream must be able to seek.
        writer?.Flush();
        baseStream.Flush();
    }

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing && !isDisposed)
        {
            isDisposed = true;
            reader?.Dispose();
            // Writes what is left, so the base stream must still be open: one waiting byte becomes
            // two characters and two '='.
            writer?.Dispose();
        }
        base.Dispose(disposing);
    }

    private static NotSupportedException WrongWay() => new(nameof(Base64Stream));
}

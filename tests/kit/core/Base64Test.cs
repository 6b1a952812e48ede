using System.Text;
using Modules.Corvex.Utilities;

namespace Tests.Kit;

public sealed class Base64Test : IDisposable
{
    private readonly MemoryStream text = new();

    public void Dispose() => text.Dispose();

    private string Text => Encoding.ASCII.GetString(text.ToArray());

    [Fact]
    public void A_flushed_group_is_completed_later()
    {
        using var writer = new Base64Writer(text);
        writer.Write((byte)'a');
        writer.Flush();
        writer.Flush();
        Assert.Equal("YQ==", Text);
        Assert.Equal(0, text.Position);
        writer.Write("bc"u8.ToArray(), 0, 2);
        Assert.Equal("YWJj", Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_of_a_writer_leaves_the_stream_behind_its_text(bool flush)
    {
        var writer = new Base64Writer(text);
        writer.Write((byte)'a');
        if (flush)
            writer.Flush();
        writer.Dispose();
        writer.Dispose();
        text.Write("|"u8);
        Assert.Equal("YQ==|", Text);
        Assert.Throws<ObjectDisposedException>(() => writer.Write(1));
    }

    [Fact]
    public void Any_length_reads_back()
    {
        for (int length = 0; length < 9; length++)
        {
            byte[] bytes = [.. Enumerable.Range(0, length).Select(i => (byte)(250 + i * 37))];
            var encoded = new MemoryStream();
            using (var writer = new Base64Stream(encoded, Base64StreamMode.Encode))
                writer.Write(bytes);
            Assert.Equal(Convert.ToBase64String(bytes), Encoding.ASCII.GetString(encoded.ToArray()));
            encoded.Position = 0;
            using var reader = new Base64Stream(encoded, Base64StreamMode.Decode);
            byte[] read = new byte[20];
            Assert.Equal(length, reader.Read(read, 0, 20));
            Assert.Equal(bytes, read[..length]);
            Assert.Equal(-1, reader.ReadByte());
        }
    }

    [Theory]
    [InlineData("YQ", typeof(EndOfStreamException))]
    [InlineData("Y Q=", typeof(FormatException))]
    [InlineData("A===", typeof(FormatException))]
    [InlineData("====", typeof(FormatException))]
    [InlineData("YQ=A", typeof(FormatException))]
    public void Damaged_text_is_an_error(string damaged, Type error)
    {
        using var reader = new Base64Reader(new MemoryStream(Encoding.ASCII.GetBytes(damaged)), autoDisposeBaseStream: true);
        Assert.Throws(error, () => reader.ReadByte());
    }

    [Fact]
    public void A_stream_goes_one_way()
    {
        using var encoding = new Base64Stream(text, Base64StreamMode.Encode);
        Assert.Equal((false, true, false), (encoding.CanRead, encoding.CanWrite, encoding.CanSeek));
        Assert.Equal("Base64Stream", Assert.Throws<NotSupportedException>(() => encoding.ReadByte()).Message);
        using var decoding = new Base64Stream(text, Base64StreamMode.Decode);
        Assert.Throws<NotSupportedException>(() => decoding.WriteByte(1));
        decoding.Flush();
        Assert.Throws<NotImplementedException>(() => new Base64Stream(text, (Base64StreamMode)2));
    }
}

using Modules.Corvex.Serialization;
using Newtonsoft.Json;

namespace Tests.Kit;

public sealed class SerializersTest
{
    private sealed class Palette
    {
        public string Name { get; set; } = "";
        public List<int> Numbers { get; set; } = [1];
        public Color Light { get; set; }
        public ColorBytes Paint { get; set; }
        public DateTime Painted { get; set; }
    }

    private sealed class Watched(byte[] content) : MemoryStream(content)
    {
        public bool IsClosed { get; private set; }

        protected override void Dispose(bool disposing)
        {
            IsClosed = true;
            base.Dispose(disposing);
        }
    }

    public static TheoryData<object> Serializers => [new CommonJsonSerializer(), new CommonBsonSerializer()];

    [Theory]
    [MemberData(nameof(Serializers))]
    public void What_was_written_reads_back(object serializer)
    {
        var palette = new Palette { Name = "Дом", Numbers = [2, 3], Light = new Color(0.25f, 2, 0.75f), Paint = new ColorBytes(1, 128, 254, 7), Painted = DateTime.UnixEpoch };
        string text = ((IStringSerializer)serializer).Serialize(palette);
        Check((Palette?)((IStringSerializer)serializer).Deserialize(text, typeof(Palette)));

        var streams = (IStreamSerializer)serializer;
        var memory = new MemoryStream();
        streams.Serialize(memory, palette);
        Assert.False(memory.CanWrite);
        Check((Palette?)streams.Deserialize(new MemoryStream(memory.ToArray()), typeof(Palette)));

        void Check(Palette? read)
        {
            Assert.Equal((palette.Name, palette.Light, palette.Paint), (read!.Name, read.Light, read.Paint));
            Assert.Equal([2, 3], read.Numbers);
            Assert.Equal((palette.Painted, DateTimeKind.Utc), (read.Painted, read.Painted.Kind));
        }
    }

    [Theory]
    [MemberData(nameof(Serializers))]
    public void Bad_input_is_an_error_and_the_stream_is_closed(object serializer)
    {
        var stream = new Watched([9, 0, 0, 0, 77, 1, 2, 3, 4]);
        Assert.ThrowsAny<Exception>(() => ((IStreamSerializer)serializer).Deserialize(stream, typeof(Palette)));
        Assert.True(stream.IsClosed);
    }

    [Fact]
    public void Binary_documents_begin_with_their_length()
    {
        byte[] bytes = Convert.FromBase64String(new CommonBsonSerializer().Serialize(new Palette()));
        Assert.Equal(bytes.Length, BitConverter.ToInt32(bytes));
        Assert.Throws<FormatException>(() => new CommonBsonSerializer().Deserialize("!", typeof(Palette)));
    }

    [Fact]
    public void Colours_are_written_by_name_on_one_scale()
    {
        var converter = new ColorConverter();
        Assert.Equal("""{"a":1.0,"r":0.25,"g":0.5,"b":0.75}""", JsonConvert.SerializeObject(new Color(0.25f, 0.5f, 0.75f), converter));
        Assert.Equal("""{"a":1.0,"r":0.0,"g":0.2,"b":1.0}""", JsonConvert.SerializeObject(new ColorBytes(0, 51, 255), converter));
        Assert.Equal(new Color(0.25f, 0.5f, 0.75f), JsonConvert.DeserializeObject<Color>("""{"b":0.75,"x":{},"g":0.5,"r":0.25,"a":1}""", converter));
        Assert.Equal(Color.Clear, JsonConvert.DeserializeObject<Color>("null", converter));
        Assert.Equal(new ColorBytes(0, 0, 0, 0), JsonConvert.DeserializeObject<ColorBytes>("null", converter));
        Assert.Throws<InvalidCastException>(() => converter.WriteJson(new JsonTextWriter(TextWriter.Null), "red", new JsonSerializer()));
    }

    [Fact]
    public void Vectors_are_written_by_their_size()
    {
        var converter = new VectorConverter();
        Assert.Equal("""{"x":1.0,"y":2.0,"z":3.0}""", JsonConvert.SerializeObject(new Vector3(1, 2, 3), converter));
        Assert.Equal(new Vector4(1, 2, 3, 4), JsonConvert.DeserializeObject<Vector4>("""{"w":4,"z":3,"y":2,"x":1}""", converter));
        Assert.Equal(Vector2.Zero, JsonConvert.DeserializeObject<Vector2>("null", converter));

        var only3 = new VectorConverter(false, true, false);
        Assert.Equal([false, true, false], new[] { typeof(Vector2), typeof(Vector3), typeof(Vector4) }.Select(only3.CanConvert));
        var text = new StringWriter();
        only3.WriteJson(new JsonTextWriter(text), new Vector2(1, 2), new JsonSerializer());
        Assert.Equal("""{"x":1.0,"y":2.0}""", text.ToString());
    }
}

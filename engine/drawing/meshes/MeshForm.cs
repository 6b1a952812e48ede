namespace Engine;

/// <summary>
/// Reads a mesh as people write it: a list of shapes, each with its place. Colours hold for all that follows, or inside their group.
/// <code>
/// - { paint: skin, gloss: 0.3 }
/// - { ball: [1.8, 1.64, 1.56] }
/// - { ball: [0.3, 0.4, 0.26], at: [1.76, -0.1], mirror: yes }
/// </code>
/// </summary>
internal sealed class MeshForm
{
    // Content has thousands of meshes. A builder that has made one has room for the next.
    private static MeshBuilder? spare;

    private readonly MeshBuilder builder = Interlocked.Exchange(ref spare, null) ?? new MeshBuilder();
    private IBody? body;

    public static Mesh Read(ContentValue value)
    {
        var form = new MeshForm();
        form.ReadShapes(value);
        var mesh = form.builder.Build(usual: UsualMaterials.Toy);
        form.builder.BeginAnew();
        spare = form.builder;
        return mesh;
    }

    private void ReadShapes(ContentValue value)
    {
        foreach (var one in value.IsList ? value.Items : [value])
            one.Try(() =>
            {
                var words = new ShapeWords(one, body);
                var before = (builder.Look, body);
                ReadShape(words);
                // What a group says about itself ends with it.
                if (words.Has("shapes"))
                    (builder.Look, body) = before;
            });
    }

    private void ReadShape(ShapeWords words)
    {
        ReadLook(words);
        if (words.Find("on") is { } on)
            words.Body = body = on.Text is "" or "~" ? null : Profile.ReadBody(on);
        var place = words.Place("at", "turn", "scale");
        if (body is not null && words.Find("at") is not null)
            place.Translation = words.Lay([place.Translation])[0];
        var (times, step) = ReadRepeat(words);
        bool mirror = words.Take("mirror", false);
        var shape = ShapeKinds.Of(words);
        var nested = words.Find("shapes");
        words.CheckAllRead();
        if (shape is null && nested is null)
            return;

        var copy = place;
        for (int i = 0; i < times; i++, copy *= step)
        {
            Build(copy);
            if (mirror)
                Build(copy * Matrix4x4.CreateScale(-1, 1, 1));
        }

        void Build(Matrix4x4 at)
        {
            using var _ = builder.At(at);
            shape?.Invoke(builder);
            if (nested is not { } shapes)
                return;
            var before = (builder.Look, body);
            ReadShapes(shapes);
            (builder.Look, body) = before;
        }
    }

    private void ReadLook(ShapeWords words)
    {
        if (words.Find("material") is { } material)
            builder.Use(material.As<Material?>());
        if (words.Find("numbers") is { } numbers)
            builder.Numbers(numbers.Text is null ? numbers.As<Vector4>() : new Vector4(numbers.As<float>(), 0, 0, 0));
        if (words.Find("shadow") is { } shadow)
            builder.CastShadow(shadow.As<bool>());
        if (words.Find("fine") is { } fine)
            builder.Fine(fine.As<float>());
        if (words.Find("themed") is { } themed)
            builder.Themed(themed.As<bool>());
        var look = builder.Look;
        if (words.Find("paint") is { } paint)
            builder.Paint(words.Color(paint), words.Take("gloss", 0.5f), words.Take("outline", 1f));
        else if (words.Has("gloss") || words.Has("outline"))
            builder.Paint(look.Color, words.Take("gloss", look.Gloss), words.Take("outline", look.Outline));
    }

    private static (int Times, Matrix4x4 Step) ReadRepeat(ShapeWords words)
    {
        if (words.Find("repeat") is not { } repeat)
            return (1, Matrix4x4.Identity);
        var inner = new ShapeWords(repeat);
        var read = (inner.Take("times", 2), inner.Place("at", "turn", "scale"));
        inner.CheckAllRead();
        return read;
    }
}

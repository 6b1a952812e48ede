namespace Engine;

/// <summary>Writes all particles of an effect into one mesh: small pictures that face the camera, or copies of a little model.</summary>
internal sealed class ParticlePainter(ParticleEffect effect)
{
    private static readonly Vector2[] pictureCorners = [new(-0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0.5f, -0.5f)];
    private static readonly ushort[] pictureTriangles = [0, 1, 2, 0, 2, 3];

    // Two cameras that see the same effect need pictures that face different ways.
    private readonly List<Sheet> sheets = [];

    public void Draw(DrawList list, Material material)
    {
        var sheet = SheetFor(list.Camera);
        int corners = effect.Model?.Vertices.Length ?? pictureCorners.Length;
        int count = Math.Min(effect.Count, (ushort.MaxValue + 1) / Math.Max(1, corners));
        if (count == 0)
            return;
        sheet.MakeRoom(count, corners, effect.Model is { } model ? model.Indices : pictureTriangles);
        (sheet.Mesh.HasOutline, sheet.Mesh.CastsShadow) = (effect.Model?.HasOutline ?? true, effect.Model?.CastsShadow ?? true);
        var room = sheet.Mesh.Edit();
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (int i = 0; i < count; i++)
        {
            ref readonly var particle = ref effect.Live[i];
            float size = particle.StartSize * (effect.SizeOverLife?.At(particle.Age) ?? 1);
            var reach = new Vector3(size * (1 + effect.Stretch * particle.Velocity.Length()));
            (low, high) = (Vector3.Min(low, particle.Position - reach), Vector3.Max(high, particle.Position + reach));
            var place = room.Slice(i * corners, corners);
            if (effect.Model is { } toy)
                WriteModel(place, toy, particle, size);
            else
                WritePicture(place, particle, size, list.Camera.Transform.Rotation);
        }
        sheet.Mesh.Bounds = (low, high);
        list.Add(effect, sheet.Mesh, material, Matrix4x4.Identity);
    }

    /// <summary>Gives back what it wrote into: a shower of paper takes megabytes, and screens that show one stay for the whole evening.</summary>
    public void Rest() => sheets.Clear();

    private void WritePicture(Span<Vertex> corners, in Particle particle, float size, Quaternion camera)
    {
        var look = particle.Color * (effect.ColorOverLife?.At(particle.Age) ?? Color.White);
        // Pictures are mixed with premultiplied alpha.
        var colour = (ColorBytes)(look * look.A).WithAlpha(look.A);
        int frame = effect.Frames > 1 ? particle.Number % effect.Frames : 0;
        var (right, up) = Sides(particle, size, camera);
        for (int i = 0; i < 4; i++)
        {
            var corner = pictureCorners[i];
            corners[i] = new Vertex
            {
                Position = particle.Position + right * corner.X + up * corner.Y,
                Normal = -Vector3.UnitZ,
                Uv = new Vector2((frame + corner.X + 0.5f) / effect.Frames, 0.5f - corner.Y),
                Color = colour,
            };
        }
    }

    /// <summary>Width and height of a picture as they lie in the world.</summary>
    private (Vector3 Right, Vector3 Up) Sides(in Particle particle, float size, Quaternion camera)
    {
        var turn = Angles.About(Vector3.UnitZ, particle.Angle);
        if (effect.Stretch > 0)
        {
            // Drops point where they fly, and are the longer the faster they are.
            var way = Vector3.Transform(particle.Velocity, Quaternion.Inverse(camera));
            var (along, speed) = (new Vector3(way.X, way.Y, 0).Normalized, way.Length());
            if (along == default)
                along = Vector3.UnitY;
            var across = new Vector3(along.Y, -along.X, 0);
            return (Vector3.Transform(across, camera) * size, Vector3.Transform(along, camera) * size * (1 + effect.Stretch * speed));
        }
        if (particle.Tumble != 0)
            turn *= Angles.About(TumbleAxis(particle), particle.Tumble);
        var facing = camera * turn;
        return (Vector3.Transform(Vector3.UnitX, facing) * size, Vector3.Transform(Vector3.UnitY, facing) * size);
    }

    private static Vector3 TumbleAxis(in Particle particle)
    {
        // Golden angles: neighbours turn about quite different axes.
        var (sin, cos) = MathF.SinCos(particle.Number * 2.4f);
        return new Vector3(cos, sin, 0);
    }

    private void WriteModel(Span<Vertex> corners, Mesh model, in Particle particle, float size)
    {
        var look = particle.Color * (effect.ColorOverLife?.At(particle.Age) ?? Color.White);
        var (turn, length) = (Angles.About(Vector3.UnitZ, particle.Angle) * Angles.About(TumbleAxis(particle), particle.Tumble), 1f);
        if (effect.Stretch > 0 && particle.Velocity.Flat is var way && way != default)
            (turn, length) = (Angles.About(Vector3.UnitZ, Vector2.UnitY.SignedAngleTo(way)), 1 + effect.Stretch * way.Length());
        var turned = Matrix4x4.CreateFromQuaternion(turn);
        var place = Matrix4x4.CreateScale(size, size * length, size) * turned;
        float edge = Math.Min(1, size / Math.Max(particle.StartSize, 1e-4f));
        var from = model.Vertices;
        // Neighbours are nearly always painted alike.
        var (painted, seen) = (default(ColorBytes), Seen(default));
        for (int i = 0; i < corners.Length; i++)
        {
            ref var corner = ref corners[i];
            corner = from[i];
            corner.Position = particle.Position + Vector3.TransformNormal(corner.Position, place);
            corner.Normal = Vector3.TransformNormal(corner.Normal, turned);
            if (corner.Color != painted)
                (painted, seen) = (corner.Color, Seen(corner.Color));
            corner.Color = seen;
        }

        // A thick edge round something tiny is a blot.
        ColorBytes Seen(ColorBytes paint) => (ColorBytes)(look * paint) with { A = (byte)(paint.A * edge) };
    }

    private Sheet SheetFor(Camera camera)
    {
        foreach (var sheet in sheets)
            if (sheet.Camera == camera)
                return sheet;
        // Photographers come and go.
        sheets.RemoveAll(static sheet => !sheet.Camera.IsRunning);
        var added = new Sheet(camera);
        sheets.Add(added);
        return added;
    }

    /// <summary>A mesh with room for more than there is now, so that it need not be made anew in every frame.</summary>
    private sealed class Sheet(Camera camera)
    {
        private int cornersEach;
        private int room;

        public Camera Camera => camera;

        public Mesh Mesh { get; } = new();

        /// <summary>For exactly so many, which are written anew.</summary>
        public void MakeRoom(int count, int corners, ReadOnlySpan<ushort> triangles)
        {
            if (count > room || corners != cornersEach)
            {
                room = Math.Min(count + count / 2 + 8, (ushort.MaxValue + 1) / corners);
                cornersEach = corners;
                var all = new ushort[room * triangles.Length];
                for (int i = 0; i < all.Length; i++)
                    all[i] = (ushort)(triangles[i % triangles.Length] + i / triangles.Length * corners);
                Mesh.Make(room * corners, all);
            }
            Mesh.Hold(count * corners, count * triangles.Length);
        }
    }
}

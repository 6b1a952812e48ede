namespace Scenes;

/// <summary>Physics in two dimensions.</summary>
public sealed class FlatScenes : SceneBook
{
    private readonly List<FlatBody> drops = [];

    /// <summary>300 drops and a hose that is dragged through them: by the pointer while it is held, otherwise round and round.</summary>
    public IEnumerable<SceneStep> Basin()
    {
        Stage.Camera();
        Wall(0, -12, 20, 1);
        Wall(-10, 2, 1, 27);
        Wall(10, 2, 1, 27);
        Fill(300);
        yield return Watch("it falls", 0.5f);
        yield return Until("the liquid lies still", () => FastestDrop() < 0.02f, 8);

        var hose = new SceneObject("hose").Add<DraggedHose>();
        hose.IsMoving = true;
        yield return Watch("a hose is dragged through it", 6);
        yield return Check("no drop is lost", () => drops.TrueForAll(IsInBasin));

        yield return Do("let the hose rest", () => hose.IsMoving = false);
        yield return Until("the liquid lies still again", () => FastestDrop() < 0.05f, 20);
    }

    private void Fill(int count)
    {
        var water = new MeshBuilder().Paint("33BDFF", 0.9f, outline: 0).Ball(0.36f).Build();
        var pond = new SceneObject("pond").Transform;
        for (int i = 0; i < count; i++)
        {
            var drop = Stage.Show(water, "Toy", new Vector3(-9 + i % 26 * 0.7f, -8 + i / 26 * 0.7f, 0)).Owner;
            drop.Transform.SetParent(pond);
            var body = drop.Add<FlatBody>();
            (body.CanTurn, body.Drag) = (false, 0.2f);
            var circle = drop.Add<CircleCollider>();
            (circle.Radius, circle.Friction) = (0.34f, 0);
            drops.Add(body);
        }
    }

    private static void Wall(float x, float y, float width, float height)
    {
        var wall = Stage.Show(new MeshBuilder().Paint("FFF1DC").Box(new Vector3(width / 2, height / 2, 1)).Build(), "Toy", new Vector3(x, y, 0));
        wall.Owner.Add<FlatBox>().Size = new Vector2(width, height);
    }

    private float FastestDrop() => drops.Max(static drop => drop.Velocity.Length());

    private static bool IsInBasin(FlatBody drop) => drop.Transform.Position is { X: > -9.6f and < 9.6f, Y: > -11.6f };

    /// <summary>A curve from a fixed point to one that moves, solid along both sides.</summary>
    private sealed class DraggedHose : Component
    {
        private const float HalfWidth = 0.6f;

        private readonly Vector4[] path = new Vector4[40];
        private readonly Vector2[] line = new Vector2[40];
        private EdgeCollider? left;
        private EdgeCollider? right;
        private MeshRenderer? tube;
        private Vector2 head = new(-6, 6);
        private float time;

        public bool IsMoving { get; set; }

        protected override void Created()
        {
            (left, right) = (Owner.Add<EdgeCollider>(), Owner.Add<EdgeCollider>());
            tube = Stage.ShowTube();
        }

        protected override void Update()
        {
            time += IsMoving ? Time.Frame : 0;
            var target = Pointer.IsHeld
                ? Camera.Main!.ScreenToWorld(new Vector3(Pointer.Position, 0)).AsVector2()
                : new Vector2(6 * MathF.Cos(time * 1.5f), -4 + 5 * MathF.Sin(time * 2.1f));
            head += (target - head) * 0.2f;
            Bend(new Vector2(0, 12), new Vector2(0, 6), head + new Vector2(0, 5), head);
            Lay(left, HalfWidth);
            Lay(right, -HalfWidth);
        }

        private void Bend(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
        {
            float length = 0;
            for (int i = 0; i < path.Length; i++)
            {
                float t = i / (path.Length - 1f);
                var from = Vector2.Lerp(Vector2.Lerp(a, b, t), Vector2.Lerp(b, c, t), t);
                var to = Vector2.Lerp(Vector2.Lerp(b, c, t), Vector2.Lerp(c, d, t), t);
                path[i] = new Vector4(Vector2.Lerp(from, to, t), 0, 0);
                length += i > 0 ? Vector4.Distance(path[i], path[i - 1]) : 0;
            }
            var values = tube!.Material!.Properties;
            values.Set(Shader.Property("_Positions"), path);
            values.Set(Shader.Property("_VisiblePart"), length / 50);
        }

        private void Lay(EdgeCollider? edge, float offset)
        {
            for (int i = 0; i < path.Length; i++)
            {
                var along = path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)];
                line[i] = path[i].AsVector2() + Vector2.Normalize(new Vector2(-along.Y, along.X)) * offset;
            }
            edge!.SetPoints(line);
        }
    }
}

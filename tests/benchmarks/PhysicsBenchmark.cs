namespace Benchmarks;

/// <summary>A basin full of liquid, still and with hoses dragged through it, and the sockets of a busy segment.</summary>
internal static class PhysicsBenchmark
{
    private const int EdgePoints = 40;

    public static void Run()
    {
        Runtime.Reset();
        BuildBasin(300);
        Step(300);
        Measure.Print("a step with 300 drops in a basin", Measure.Nanoseconds(Step, 200) / 1e6, 2, "ms");
        Measure.Print("memory for it", Measure.Bytes(Step, 200), 0, "bytes");

        var edges = Enumerable.Range(0, 4).Select(static number => new SceneObject($"edge {number}").Add<EdgeCollider>()).ToArray();
        int time = 0;
        void Drag()
        {
            time++;
            for (int i = 0; i < edges.Length; i++)
                Bend(edges[i], i, time * 0.02f);
            Step();
        }
        Measure.Print("the same with four edges dragged through it", Measure.Nanoseconds(Drag, 200) / 1e6, 2, "ms");
        Measure.Print("memory for it", Measure.Bytes(Drag, 200), 0, "bytes");

        Runtime.Reset();
        BuildSockets(200);
        var found = new List<Collider>();
        void Look()
        {
            World.Roots[time++ % 200].Position += new Vector3(0.01f, 0, 0);
            for (int i = 0; i < 30; i++)
                SpacePhysics.Overlap(World.Roots[i].Position, 3, found);
            Step();
        }
        Measure.Print("200 triggers, 30 of them looking around", Measure.Nanoseconds(Look, 1000) / 1e6, 0.2, "ms");
        Measure.Print("memory for it", Measure.Bytes(Look), 0, "bytes");
        Runtime.Reset();
    }

    private static void Step() => FrameLoop.Run(0.02);

    private static void Step(int count)
    {
        for (int i = 0; i < count; i++)
            Step();
    }

    private static void BuildBasin(int drops)
    {
        Wall(0, -0.5f, 14, 1);
        Wall(-6.5f, 50, 1, 102);
        Wall(6.5f, 50, 1, 102);
        var pond = new SceneObject("pond").Transform;
        for (int i = 0; i < drops; i++)
        {
            var drop = new SceneObject("drop", pond);
            drop.Transform.Position = new Vector3(-5.5f + i % 22 * 0.5f + i / 22 % 2 * 0.1f, 0.5f + i / 22 * 0.5f, 0);
            drop.Add<FlatBody>().CanTurn = false;
            var circle = drop.Add<CircleCollider>();
            (circle.Radius, circle.Friction) = (0.25f, 0);
        }
    }

    private static void Wall(float x, float y, float width, float height)
    {
        var wall = new SceneObject("wall");
        wall.Transform.Position = new Vector3(x, y, 0);
        wall.Add<FlatBox>().Size = new Vector2(width, height);
    }

    private static void Bend(EdgeCollider edge, int number, float time)
    {
        Span<Vector2> points = stackalloc Vector2[EdgePoints];
        for (int i = 0; i < points.Length; i++)
            points[i] = new Vector2(-5 + i * 0.25f, 3 + number * 0.7f + 2 * MathF.Sin(time * 2) + MathF.Sin(time + i * 0.2f + number));
        edge.SetPoints(points);
    }

    private static void BuildSockets(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var socket = new SceneObject("socket");
            socket.Transform.Position = new Vector3(i % 14 * 1.6f, i / 14 * 2.8f, 0);
            socket.Add<BoxCollider>().Size = new Vector3(1.5f, 2, 1);
        }
    }
}

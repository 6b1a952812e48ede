namespace Scenes;

/// <summary>Physics in three dimensions.</summary>
public sealed class SpaceScenes : SceneBook
{
    /// <summary>A ball follows the pointer. What it touches grows, what lies under the pointer, however deep, glows.</summary>
    public IEnumerable<SceneStep> TriggersAndRays()
    {
        Stage.Camera();
        var ring = Thing(new MeshBuilder().Paint("18B5A8", 0.8f).Box(new Vector3(3)), -4, 6, 0);
        ring.Owner.Add<BoxCollider>().Size = new Vector3(6);
        var ball = Thing(new MeshBuilder().Paint("FF5D68", 0.8f).Ball(3), 4, 6, 15);
        ball.Owner.Add<BoxCollider>().Size = new Vector3(6);
        var turned = Thing(new MeshBuilder().Paint("FFC42E", 0.8f).Box(new Vector3(5, 1.5f, 1.5f)), 0, -5, 5);
        turned.Owner.Add<BoxCollider>().Size = new Vector3(10, 3, 3);
        turned.Transform.WorldAngles = new Vector3(0, 0, 35);

        var hand = Thing(new MeshBuilder().Paint("FFFFFF", 0.9f).Ball(1), 0, 15, 0).Owner;
        hand.Add<BoxCollider>().Size = new Vector3(2);
        hand.Add<Hand>();

        yield return Do("point at the box", () => PointAt(-6, 8));
        yield return Until("it glows, and grows because the ball is in it", () => IsGlowing(ring) && IsGrown(ring), 1);
        yield return Do("point at the ball behind", () => PointAt(4, 6));
        yield return Until("it glows alone, too deep to be touched", () => IsGlowing(ball) && !IsGrown(ball) && !IsGlowing(ring) && !IsGrown(ring), 1);
        yield return Do("point beside the turned box", () => PointAt(3.5f, -5));
        yield return Until("nothing glows", () => !IsGlowing(ball) && !IsGlowing(turned), 1);
    }

    private static Toy Thing(MeshBuilder mesh, float x, float y, float z) =>
        Stage.Show(mesh.Build(), "Toy", new Vector3(x, y, z)).Owner.Add<Toy>();

    private static void PointAt(float x, float y)
    {
        var pixel = Camera.Main!.WorldToScreen(new Vector3(x, y, 0));
        Pointer.Report(pixel.AsVector2(), false);
    }

    private static bool IsGlowing(Toy toy) => toy.IsUnderPointer;

    private static bool IsGrown(Toy toy) => toy.IsTouched;

    private sealed class Toy : Component, ITriggerListener
    {
        public bool IsUnderPointer { get; set; }

        public bool IsTouched { get; private set; }

        public void TriggerEntered(Collider other) => IsTouched |= other.Get<Hand>() is not null;

        public void TriggerLeft(Collider other) => IsTouched &= other.Get<Hand>() is null;

        protected override void Update()
        {
            Get<MeshRenderer>()!.Material!.Properties.Set(Shader.Property("_FalloffPower"), IsUnderPointer ? 2f : 1f);
            Transform.LocalScale = new Vector3(IsTouched ? 1.15f : 1);
        }
    }

    /// <summary>Goes where the pointer is, and lights up everything below it.</summary>
    private sealed class Hand : Component
    {
        private readonly List<Toy> toys = [];
        private readonly List<RayHit> hits = [];

        protected override void Started() => World.All(toys);

        protected override void Update()
        {
            var ray = Camera.Main!.ScreenToRay(Pointer.Position);
            Transform.Position = ray.Origin with { Z = 0 };
            SpacePhysics.Cast(ray, hits, 100);
            foreach (var toy in toys)
                toy.IsUnderPointer = false;
            foreach (var hit in hits)
                hit.Collider.Get<Toy>()!.IsUnderPointer = true;
        }
    }
}

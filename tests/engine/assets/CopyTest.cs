namespace Tests;

public sealed class CopyTest : IDisposable
{
    private static readonly Shader outside = new("", "");

    public void Dispose() => Runtime.Reset();

    [Fact]
    public void References_inside_lead_to_the_copy_and_others_stay_shared()
    {
        var hose = Hose();
        var copy = hose.Get<Links>()!.Copy();

        var head = copy.Transform.Child(0);
        Assert.Same(head, copy.Head);
        Assert.Same(copy.Owner, copy.Whole);
        Assert.Same(head, copy.Parts[0]);
        Assert.Same(head, Assert.IsType<Knot>(copy.Knots[0]).At);
        Assert.Same(head, copy.ByName["head"].Single());
        Assert.Same(copy, copy.Listener);
        Assert.Same(outside, copy.Elsewhere);
        Assert.Equal(4, copy.Length);
        Assert.Equal(0, copy.Remembered);

        copy.Parts.Clear();
        copy.Points[0] = default;
        Assert.Single(hose.Get<Links>()!.Parts);
        Assert.Equal(Vector2.One, hose.Get<Links>()!.Points[0]);
    }

    [Fact]
    public void Authored_fields_and_place_are_there_before_the_first_callback()
    {
        var parent = new SceneObject("parent").Transform;
        parent.LocalPosition = new Vector3(10, 0, 0);
        parent.LocalRotation = Angles.About(Vector3.UnitZ, 90);
        var template = new SceneObject("hose", new Transform(), null, isTemplate: true) { Layer = 3 };
        template.Transform.LocalPosition = new Vector3(1, 2, 3);
        template.Add<Links>().Length = 7;

        var copy = template.Get<Links>()!.Copy(parent);
        Assert.Equal("created 7 below parent, enabled", copy.Story);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.LocalPosition);
        Assert.Equal(3, copy.Owner.Layer);
        Assert.Equal("", template.Get<Links>()!.Story);

        var placed = template.Copy(new Vector3(5, 5, 0), Quaternion.Identity, parent);
        Assert.True(Vector3.Distance(new Vector3(5, 5, 0), placed.Transform.Position) < 1e-5f);
        Assert.True(MathF.Abs(placed.Transform.Rotation.Z) < 1e-5f);
    }

    [Fact]
    public void What_was_switched_off_is_copied_switched_off()
    {
        var hose = Hose();
        hose.IsActive = false;
        hose.Get<Links>()!.IsEnabled = false;

        var copy = hose.Copy();
        Assert.False(copy.IsActive);
        copy.IsActive = true;
        Assert.Equal("created 4 below nothing", copy.Get<Links>()!.Story);
    }

    [Fact]
    public void A_copy_counts_as_saved_and_loaded()
    {
        var template = new SceneObject("map", new Transform(), null, isTemplate: true);
        template.Add<Towns>().ByName["here"] = 3;
        Assert.Equal(3, template.Copy().Get<Towns>()!.ByName["here"]);
    }

    [Fact]
    public void A_copy_below_a_template_is_part_of_it()
    {
        var template = new SceneObject("room", new Transform(), null, isTemplate: true);
        var part = Hose().Copy(template.Transform);
        Assert.True(part.Transform.Child(0).Owner.IsTemplate);
        Assert.Equal("", part.Get<Links>()!.Story);
        Assert.Equal("created 4 below room, enabled", template.Copy().GetBelow<Links>()!.Story);
    }

    private static SceneObject Hose()
    {
        var hose = new SceneObject("hose");
        var head = new SceneObject("head", hose.Transform).Transform;
        var links = hose.Add<Links>();
        links.Whole = hose;
        links.Head = head;
        links.Parts.Add(head);
        links.Knots = [new Knot { At = head }];
        links.ByName["head"] = [head];
        links.Points = [Vector2.One];
        links.Listener = links;
        links.Elsewhere = outside;
        links.Length = 4;
        links.Remembered = 9;
        return hose;
    }

    private interface IListener;

    private sealed class Towns : Component, IAuthored
    {
        [Authored] private string[] names = [];
        [Authored] private int[] sizes = [];

        public Dictionary<string, int> ByName { get; } = [];

        public void BeforeSaving() => (names, sizes) = ([.. ByName.Keys], [.. ByName.Values]);

        public void AfterLoading()
        {
            for (int i = 0; i < names.Length; i++)
                ByName[names[i]] = sizes[i];
        }
    }

    private interface IKnot;

    private sealed class Knot : IKnot
    {
        public Transform? At { get; init; }
    }

    private sealed class Links : Component, IListener
    {
        [Authored] public SceneObject? Whole;
        [Authored] public readonly List<Transform> Parts = [];
        [Authored] public IKnot[] Knots = [];
        [Authored] public Dictionary<string, Transform[]> ByName = [];
        [Authored] public Vector2[] Points = [];
        [Authored] public IListener? Listener;
        [Authored] public Shader? Elsewhere;

        [field: Authored] public Transform? Head { get; set; }
        [field: Authored] public float Length { get; set; }

        public int Remembered { get; set; }

        public string Story { get; private set; } = "";

        protected internal override void Created() => Story = $"created {Length} below {Transform.Parent?.Owner.Name ?? "nothing"}";

        protected internal override void Enabled() => Story += ", enabled";
    }
}

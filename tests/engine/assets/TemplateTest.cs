/*
 * Loads object trees from YAML and checks their parts, fields, references and error lines. The
 * tests go from a single file to templates nested in others with parameters and overrides, then to
 * templates that refer to each other, and finally to a file full of faults. TestHose carries most
 * of the field kinds, while TestPlug and TestDoor are targets for references. Loaded objects are
 * templates, and content.Lines must stay empty wherever loading should succeed.
 */
namespace Tests;

public sealed class TemplateTest : IDisposable
{
    private readonly ContentFixture content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_file_is_a_tree_of_objects_with_their_fields()
    {
        content.Write("Texts/hello.txt", "Hello");
        content.Write(
            "Prefabs/Hose.yaml",
            """
            at: [0, 2]
            turn: 90
            layer: Water
            TestHose:
              length: 14
              end: Head
              tint: FFC42E
              liquid: Acid
              points: [[1, 2], [3, 4]]
              label: Texts/hello
              names: alone
              other: Right/Socket
            children:
              Head:
                scale: 2
                active: false
                TestPlug: { enabled: false }
              Left: { children: { Socket: } }
              Right: { children: { Socket: } }
            """
        );

        // Asking for a component gives the one on the root of the template.
        var hose = Assets.Load<TestHose>("Prefabs/Hose")!;
        Assert.Empty(content.Lines);
        Assert.True(hose.Owner.IsTemplate);
        Assert.Equal("Hose", hose.Name);
        Assert.Equal(new Vector3(0, 2, 0), hose.Transform.LocalPosition);
        Assert.Equal(90, hose.Transform.LocalAngles.Z, 1e-3);
        // Head states no layer of its own and takes Water from its parent.
        Assert.Equal(Layers.Find("Water"), hose.Transform.Child(0).Owner.Layer);

        Assert.Equal(14, hose.Length);
        Assert.Equal(3, hose.Untouched);
        // The name in 'end' is resolved to the plug on the child called Head, so both ways lead to
        // one object.
        Assert.Same(hose.Transform.Child(0).Owner.Get<TestPlug>(), hose.End);
        Assert.False(hose.End.IsEnabled);
        Assert.False(hose.End.Owner.IsActiveInHierarchy);
        Assert.Equal("#FFC42E", hose.Tint.ToString());
        Assert.Equal(Wet.Acid, hose.Liquid);
        Assert.Equal([new Vector2(1, 2), new Vector2(3, 4)], hose.Points);
        Assert.Equal("Hello", hose.Label?.Text);
        // A single text where a list is expected becomes a list of one.
        Assert.Equal(["alone"], hose.Names);
        // Two parts are called Socket, so the file must give the path; the bare name is an error,
        // as the test of faults shows.
        Assert.Equal("Hose/Right/Socket", hose.Other?.Owner.PathName);
        // The property has no initial value and the file leaves it out, yet it comes out empty
        // rather than null.
        Assert.Empty(hose.LeftOut);
        Assert.Equal(14, Assets.Load<SceneObject>("Prefabs/Hose")!.Copy().Get<TestHose>()!.Length);
    }

    [Fact]
    public void A_template_stands_in_another_with_what_differs()
    {
        content.Write(
            "Hose.yaml",
            """
            parameters: { length: 14, head: { at: [1, 0] } }
            TestHose: { length: $length, end: Head, names: [a-$length] }
            children:
              Head: { TestPlug: }
              Tip: $head
            """
        );
        content.Write(
            "Room.yaml",
            """
            children:
              Plain: { from: Hose }
              Long:
                from: Hose
                length: 20
                at: [5, 5]
                TestHose: { liquid: Water, end: Second }
                with:
                  Head: { at: [2, 0], TestPlug: { size: 4 } }
                children:
                  Second: { TestPlug: }
            """
        );

        var room = Assets.Load<SceneObject>("Room")!;
        Assert.Empty(content.Lines);
        var (plain, other) = (room.Transform.Child(0).Owner.Get<TestHose>()!, room.Transform.Child(1).Owner.Get<TestHose>()!);
        Assert.Equal((14, "a-14", Wet.None), (plain.Length, plain.Names[0], plain.Liquid));
        // Long passes length 20, which reaches both the number and the text 'a-$length'. Plain
        // keeps the default of 14.
        Assert.Equal((20, "a-20", Wet.Water), (other.Length, other.Names[0], other.Liquid));
        // Tip is written as $head, so a parameter can stand for a whole map and not just for one
        // value.
        Assert.Equal(new Vector3(1, 0, 0), plain.Transform.Child(1).LocalPosition);
        Assert.Same(plain.Transform.Child(0), plain.End.Transform);
        // 'end' is overridden with a part that exists only in Room, so references are resolved
        // after the children of both files are joined.
        Assert.Equal("Room/Long/Second", other.End.Owner.PathName);
        // 'with' alters the Head that came from Hose, whereas 'children' adds new parts.
        Assert.Equal(4, other.Transform.Child(0).Get<TestPlug>()!.Size);
        Assert.Equal(new Vector3(2, 0, 0), other.Transform.Child(0).LocalPosition);
        // The override of 4 in Room must not leak into Hose itself, whose plug keeps 1.
        Assert.Equal(1, Assets.Load<TestHose>("Hose")!.End.Size);
    }

    [Fact]
    public void Templates_may_refer_to_each_other()
    {
        content.Write("Door.yaml", "TestDoor: { to: Hall }");
        content.Write("Hall.yaml", "{ TestDoor: { to: Door }, children: { Door in it: { from: Door } } }");
        var door = Assets.Load<TestDoor>("Door")!;
        Assert.Empty(content.Lines);
        // Door leads to Hall and back to the same Door, so the circle closes without a second load
        // of either.
        Assert.Same(door.Owner, door.To!.Get<TestDoor>()!.To);
        // The door standing inside Hall is a part of it, and its reference still leads to the Hall
        // template.
        Assert.Same(door.To, door.To!.Transform.Child(0).Get<TestDoor>()!.To);
    }

    [Fact]
    public void All_faults_of_a_file_are_told_with_their_lines()
    {
        // Standing inside itself is an error, unlike a mere reference in a circle.
        content.Write("Itself.yaml", "children: { Again: { from: Itself } }");
        content.Write(
            "Faulty.yaml",
            """
            att: [0, 1]
            TestHose:
              lenght: 14
              tint: reddish
              liquid: Watter
              label: Texts/hallo
              points: [[1, 2, 3]]
              other: Socket
            TestHoze: { length: 2 }
            children:
              Left: { children: { Socket: } }
              Right: { children: { Socket: } }
              Plug: { from: Nowhere }
              Odd: { layer: Fire, TestPlug: { size: big } }
              Self: { from: Itself, length: 3 }
            """
        );
        Assert.Null(Assets.Load("Faulty"));
        // The order is part of the test: faults of the tree come first, then those of the fields
        // of each component, with a missing required field after the written ones.
        string[] expected =
        [
            "content/Itself.yaml:1: 'Itself' would stand inside itself",
            "content/Faulty.yaml:1: An object has no 'att'.",
            "content/Faulty.yaml:9: There is no component 'TestHoze'. Did you mean 'TestHose'?",
            "content/Faulty.yaml:13: There is no template 'Nowhere'.",
            "content/Faulty.yaml:14: There is no layer 'Fire'.",
            "content/Faulty.yaml:15: content/Itself.yaml does not load: see its own errors.",
            "content/Faulty.yaml:3: TestHose has no field 'lenght'. Did you mean 'length'?",
            "content/Faulty.yaml:4: 'reddish' is no colour.",
            "content/Faulty.yaml:5: 'Watter' is no Wet. Did you mean 'Water'?",
            "content/Faulty.yaml:6: 'Texts/hallo' is no asset.",
            "content/Faulty.yaml:7: 2 numbers are expected here: [1, 0].",
            "content/Faulty.yaml:8: There are 2 parts 'Socket': Faulty/Left/Socket, Faulty/Right/Socket.",
            "content/Faulty.yaml:3: TestHose needs 'end' (TestPlug).",
            "content/Faulty.yaml:14: 'big' is no number.",
        ];
        // Each line is cut to the length of its expected start, so longer messages pass. Surplus
        // lines stay whole and make the comparison fail.
        Assert.Equal(expected, content.Lines.Select((line, i) => i < expected.Length ? line[..Math.Min(line.Length, expected[i].Length)] : line));
    }

    private enum Wet
    {
        None,
        Water,
        Acid,
    }

    private sealed class TestPlug : Component
    {
        [field: Authored] public float Size { get; set; } = 1;
    }

    private sealed class TestDoor : Component
    {
        [field: Authored] public SceneObject? To { get; set; }
    }

    private sealed class TestHose : Component
    {
        /// <summary>
        /// Neither nullable nor given a value, so a file that leaves it out gets the error
        /// "TestHose needs 'end'".
        /// </summary>
        [Authored] private TestPlug end;

        [field: Authored] public float Length { get; set; }
        /// <summary>
        /// No test file mentions it; the 3 shows that loading leaves initial values alone.
        /// </summary>
        [field: Authored] public int Untouched { get; set; } = 3;
        [field: Authored] public Color Tint { get; set; }
        [field: Authored] public Wet Liquid { get; set; }
        [field: Authored] public Vector2[] Points { get; set; } = [];
        [field: Authored] public TextAsset? Label { get; set; }
        [field: Authored] public List<string> Names { get; set; } = [];
        [field: Authored] public Transform? Other { get; set; }
        [field: Authored] public IReadOnlyList<int> LeftOut { get; set; }

        public TestPlug End => end;
    }
}

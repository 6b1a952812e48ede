namespace Tests.Drawings;

public sealed class RehearsalTest : EngineTest
{
    [Fact]
    public void What_is_read_beside_the_game_is_drawn_piece_by_piece_before_it_is_seen()
    {
        using var content = new ContentFixture();
        const string Ball = "MeshRenderer: { mesh: { ball: 1 }, materials: { shader: Toy } }";
        content.Write("Toy.glsl", "#pragma surface solid");
        content.Write("Cart.yaml", $"children: {{ Wheel: {{ {Ball} }}, Lamp: {{ {Ball} }}, Spare: {{ active: no, {Ball} }} }}");

        Rehearsal.IsWanted = true;
        var reading = Assets.LoadInBackground<SceneObject>("Cart");
        FramesUntil(() => reading.IsCompleted);
        Rehearsal.IsWanted = false;
        DrawList? first = null;
        FramesUntil(() => (first = Rehearsal.Next()) is not null);

        Assert.Equal(1, first!.Count);
        Assert.Equal(1, Rehearsal.Next()?.Count);
        Assert.Null(Rehearsal.Next());
        Assert.Empty(World.Roots);
    }
}

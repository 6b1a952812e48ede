namespace Tests.Flat;

/// <summary>A 2-D world to put things into; one frame is one step.</summary>
public abstract class FlatTest : EngineTest
{
    protected static void Steps(int count) => Frames(count, 0.02);

    protected static SceneObject At(string name, float x, float y, float z = 0)
    {
        var thing = new SceneObject(name);
        thing.Transform.Position = new Vector3(x, y, z);
        return thing;
    }

    protected static FlatBox Box(string name, float x, float y, float width, float height)
    {
        var box = At(name, x, y).Add<FlatBox>();
        box.Size = new Vector2(width, height);
        return box;
    }

    /// <summary>A body of a quarter's radius that falls and slides without turning, as liquid does.</summary>
    protected static FlatBody Drop(float x, float y)
    {
        var drop = At("drop", x, y);
        var circle = drop.Add<CircleCollider>();
        circle.Radius = 0.25f;
        circle.Friction = 0;
        var body = drop.Add<FlatBody>();
        body.CanTurn = false;
        return body;
    }

    protected static List<FlatBody> Drops(int count, float left, float bottom, int perRow)
    {
        var drops = new List<FlatBody>();
        for (int i = 0; i < count; i++)
            drops.Add(Drop(left + i % perRow * 0.5f + i / perRow % 2 * 0.1f, bottom + i / perRow * 0.5f));
        return drops;
    }

    protected static Vector2 PlaceOf(Component thing) => thing.Transform.Position.AsVector2();
}

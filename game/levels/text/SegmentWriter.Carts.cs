namespace Quellan.Plans;

/// <summary>Carts come from one side of the picture, stop under the outlets, and leave past the robber on the other side.</summary>
internal sealed partial class SegmentWriter
{
    /// <summary>Behind the sheds.</summary>
    private const float Shed = 16.8f;

    /// <summary>On the rails, so that coins fall between the front of a cart and its heap.</summary>
    private const float RailDepth = 1;

    /// <summary>An outlet over carts ends in a nozzle, out of whose mouth money falls.</summary>
    private const float NozzleHeight = 1.3f;

    /// <summary>He runs to the side of the cart that he hugs.</summary>
    private const float HugDistance = 4;

    private void AddCarts(ContentMap segment, ContentMap room)
    {
        float robber = plan.People[0];
        int side = robber < 0 ? 1 : -1;
        room["thing"] = plan.Carts[^1];
        room["first"] = (plan.Carts[0] - robber) * side - HugDistance;
        room["last"] = (plan.Carts[^1] - robber) * side;
        room["side"] = side;
        var stops = plan.Carts.Select((x, i) => AddStop($"Stop {i + 1}", x)).ToList();
        segment["cartsSpawnRoot"] = AddStop("Carts come", Shed * side);
        segment["cartsEndRoot"] = AddStop("Carts go", -Shed * side);
        segment["cartsTargetPoints"] = stops;
    }

    private string AddStop(string name, float x)
    {
        parts[name] = new ContentMap(1) { ["at"] = new Vector3(x, Floor, RailDepth) };
        return name;
    }

    private void AddNozzle(Corner outlet) =>
        parts[$"Nozzle {outlet.Outlet}"] = new ContentMap(1)
        {
            ["at"] = outlet.Place - new Vector2(0, NozzleHeight),
            ["MeshRenderer"] = new ContentMap(1) { ["mesh"] = "Meshes/Pipes/Nozzle" },
        };
}

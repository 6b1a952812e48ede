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

    /// <summary>What hangs on the cellar's wall, by the room's parameter, and how wide it is. The widest chooses first.</summary>
    private static readonly (string Name, float Width)[] hangings = [("picture", 3.6f), ("lantern", 1.8f), ("otherLantern", 1.8f)];

    /// <summary>From the middle of the wall to its corner.</summary>
    private const float Wall = 8.6f;

    /// <summary>Half of what falls out of an outlet, and half of the robber with the pot on his head.</summary>
    private const float Stream = 1.1f;
    private const float Robber = 1.9f;

    private void AddCarts(ContentMap segment, ContentMap room)
    {
        float robber = plan.People[0];
        int side = robber < 0 ? 1 : -1;
        room["thing"] = plan.Carts[^1];
        room["first"] = (plan.Carts[0] - robber) * side - HugDistance;
        room["last"] = (plan.Carts[^1] - robber) * side;
        room["side"] = side;
        HangUp(room, robber);
        var stops = plan.Carts.Select((x, i) => AddStop($"Stop {i + 1}", x)).ToList();
        segment["cartsSpawnRoot"] = AddStop("Carts come", Shed * side);
        segment["cartsEndRoot"] = AddStop("Carts go", -Shed * side);
        segment["cartsTargetPoints"] = stops;
    }

    /// <summary>Each thing in the middle of the widest place where neither gold nor the robber hides it.</summary>
    private void HangUp(ContentMap room, float robber)
    {
        var hidden = plan.Carts.Distinct().Select(static x => (From: x - Stream, To: x + Stream)).Append((robber - Robber, robber + Robber)).ToList();
        foreach (var (name, width) in hangings)
        {
            float from = -Wall;
            (float Width, float Middle) best = default;
            foreach (var (next, to) in hidden.Order().Append((Wall, Wall)))
            {
                if (next - from > best.Width)
                    best = (next - from, (next + from) / 2);
                from = Math.Max(from, to);
            }
            room[name] = best.Middle;
            hidden.Add((best.Middle - width / 2, best.Middle + width / 2));
        }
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

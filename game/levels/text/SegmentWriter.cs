namespace Quellan.Plans;

/// <summary>Writes a plan as the template that a person would write by hand, out of the same nested templates.</summary>
internal sealed class SegmentWriter(SegmentPlan plan)
{
    /// <summary>Where people stand: on the floor, in front of the room's back wall.</summary>
    private const float Floor = -17.9f;
    private const float PeopleDepth = 3.7f;

    public ContentMap Write()
    {
        var segment = new ContentMap(1) { ["isRoomless"] = !plan.HasRoom, ["isAllConnectorsRequire"] = plan.NeedsAll };
        var parts = new ContentMap(1);
        AddPeople(segment, parts);
        return new ContentMap(1) { ["LevelSegment"] = segment, ["children"] = parts };
    }

    private void AddPeople(ContentMap segment, ContentMap parts)
    {
        string[] names = ["plumber", "girl"];
        for (int i = 0; i < names.Length && i < plan.People.Count; i++)
        {
            string place = $"Place of the {names[i]}";
            parts[place] = new ContentMap(1) { ["at"] = new Vector3(plan.People[i], Floor, PeopleDepth) };
            bool looksRight = plan.People.Count > 1 ? plan.People[i] < plan.People[1 - i] : plan.People[i] < 0;
            segment[$"{names[i]}SpawnPoint"] = new ContentMap(1) { ["spawnPoint"] = place, ["lookSide"] = looksRight ? SpawnSide.Right : SpawnSide.Left };
        }
    }
}

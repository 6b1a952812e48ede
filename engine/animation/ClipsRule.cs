namespace Engine;

/// <summary>What a clip moves stands in the template that plays it. Otherwise only a player would see that something stays still.</summary>
internal sealed class ClipsRule : ContentRule
{
    public override IEnumerable<string> FindFaults()
    {
        var faults = new List<string>();
        var players = new List<Animators.IPlayer>();
        // A template that others nest would be told again with each of them.
        var told = new HashSet<AnimationClip>();
        foreach (var file in ContentFolder.Files)
        {
            if (Assets.Load<SceneObject>(file.Path) is not { } template)
                continue;
            template.GetBelow(players, evenInactive: true);
            foreach (var player in players)
                foreach (var clip in player.Clips)
                    if (!told.Contains(clip))
                        new GripMaker(((Component)player).Owner, fault => Tell(file, clip, fault)).Make(clip);
        }
        return faults;

        void Tell(AssetFile file, AnimationClip clip, string fault)
        {
            told.Add(clip);
            faults.Add($"{file}: {fault}");
        }
    }
}

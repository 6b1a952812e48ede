using Kvor.Services;
using Quellan.Pipes;
using static Quellan.Pipes.BaseConnector;

namespace Scenes;

/// <summary>Rooms below the puzzles, and how their people take whatever comes out of the pipe.</summary>
public sealed class RoomScenes : SceneBook
{
    /// <summary>The step in which a liquid has come.</summary>
    public const string Reacting = "they take it";

    private const float Waiting = 1;
    private const float Reaction = 5;

    /// <summary>A bathroom, where somebody waits for a shower.</summary>
    public IEnumerable<SceneStep> Bathroom() => Reactions("Bathroom", LiquidType.Water, static stage => new PlumberLevelController(stage));

    /// <summary>No room at all: the plumber alone on his plank.</summary>
    public IEnumerable<SceneStep> Plank() => Reactions("Plank", LiquidType.Water, static stage => new RoomlessLevelController(stage));

    /// <summary>A kitchen, where a pan burns.</summary>
    public IEnumerable<SceneStep> Kitchen() => Reactions("Kitchen", LiquidType.Water, static stage => new FireLevelController(stage));

    /// <summary>A garden, where a grill wants fire.</summary>
    public IEnumerable<SceneStep> Barbecue() => Reactions("BBQ", LiquidType.Fire, static stage => new BbqLevelController(stage));

    /// <summary>A petrol station, where a car wants petrol.</summary>
    public IEnumerable<SceneStep> PetrolStation() => Reactions("Gas", LiquidType.Petrol, static stage => new GasLevelController(stage));

    /// <summary>A bank, where a robber wants money.</summary>
    public IEnumerable<SceneStep> Robbery() => Reactions("Bank", LiquidType.Money, static stage => new ThiefLevelController(stage));

    /// <summary>A farm, where pigs want muck, or foam for their wedding: "pig-farm Foam".</summary>
    public IEnumerable<SceneStep> PigFarm(string wanted = "Waste") =>
        Reactions("Farm", Enum.Parse<LiquidType>(wanted), static stage => new PigLevelController(stage, stage.Segment.ThirdCharacterPlace));

    /// <summary>A laboratory, where a machine wants acid, or foam: "laboratory Foam".</summary>
    public IEnumerable<SceneStep> Laboratory(string wanted = "Acid") =>
        Reactions("Lab", Enum.Parse<LiquidType>(wanted), static stage => new LaboratoryLevelController(stage));

    /// <summary>First what is wanted, with both of its jokes, then all that is not, then a shower for the plumber. Everybody comes anew each time, as after a restart.</summary>
    private static IEnumerable<SceneStep> Reactions(string room, LiquidType wanted, Func<SegmentStage, BaseLevelController> direct)
    {
        Assets.Load<SceneObject>("Prefabs/Liquid/LiquidCamera")!.Copy(Stage.Camera().Transform);
        var segment = Assets.Load<SceneObject>($"Scenes/{room}")!.Copy().Get<LevelSegmentBase>()!;
        LiquidType[] liquids = [wanted, wanted, .. Enum.GetValues<LiquidType>().Where(one => one != wanted && one != LiquidType.None), LiquidType.None];
        foreach (var liquid in liquids)
        {
            segment.InitCharacters();
            var director = direct(segment.Stage);
            director.CreateCharacters(segment.PlumberCharacterPlace, segment.GirlCharacterPlace);
            director.StartLevel();
            yield return Watch("they wait", Waiting);
            SceneObject? water = null;
            yield return Do(liquid == LiquidType.None ? "it hits the plumber" : $"{liquid}", () =>
            {
                water = Pour(segment, liquid);
                End(director, segment, liquid, liquid == wanted);
            });
            yield return Watch(Reacting, Reaction);
            water?.Destroy();
            director.Dispose();
            segment.DisposeCharacters();
        }
    }

    private static SceneObject? Pour(LevelSegmentBase segment, LiquidType liquid)
    {
        if (segment.IsRoomless)
            return null;
        var parts = new List<Transform>();
        segment.GetBelow(parts);
        var from = liquid == LiquidType.None ? segment.PlumberTransform : parts.Find(static part => part.Name is "Shower" or "Spout")!;
        var kind = from.Name == "Spout" ? ConnectorEffectType.Pipe : ConnectorEffectType.Shower;
        var effect = ServicesHub.Instance.AssetServices.VFXService.LoadWaterEffect(liquid == LiquidType.None ? LiquidType.Water : liquid, kind)?.Copy(segment.Transform);
        if (effect is null)
            return null;
        (effect.Transform.Position, effect.Transform.Rotation) = (new Vector3(from.Position.X, -7, 0), Angles.About(Vector3.UnitZ, 180));
        effect.GetBelow<LiquidSource>()?.Play();
        return effect;
    }

    private static void End(BaseLevelController director, LevelSegmentBase segment, LiquidType liquid, bool isWanted)
    {
        if (isWanted)
            director.SuccessfulFinish(liquid, segment.GirlCharacterPlace);
        else
            director.UnsuccessfulFinish(liquid, liquid == LiquidType.None ? segment.PlumberCharacterPlace : segment.GirlCharacterPlace);
    }
}

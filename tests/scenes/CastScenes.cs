using Kvor.Services;
using Quellan.Data;

namespace Scenes;

/// <summary>People of the game, and all that they can do.</summary>
public sealed class CastScenes : SceneBook
{
    private static readonly (string Name, string Business)[] people =
    [
        ("Plumber", "Drop on his nose"),
        ("Bather", "Any water yet"),
        ("Granny", "Nods off"),
        ("Cook", "Tosses"),
        ("Driver", "Drives"),
    ];

    /// <summary>Everybody side by side: first they wait, then they take all that can happen to them.</summary>
    public IEnumerable<SceneStep> Cast()
    {
        Stage.Camera();
        var spawner = new CharacterSpawner();
        for (int i = 0; i < people.Length; i++)
            Spawn(spawner, people[i].Name, PlaceOf(i));
        var executor = new CharacterStateExecutor(ServicesHub.Instance.Sounds);
        yield return Do("small business", () =>
        {
            for (int i = 0; i < people.Length; i++)
                spawner.CharacterInfos[i].character!.Get<Animator>()!.Play(people[i].Business, blend: 0.2f);
        });
        yield return Watch("everybody has his own", 5);
        foreach (var state in States)
        {
            yield return Do(state.ToString(), () =>
            {
                // Only he who lays hoses minds them.
                bool isForAll = !state.ToString().StartsWith("Hose", StringComparison.Ordinal);
                foreach (var info in spawner.CharacterInfos)
                    if (isForAll || info.role == RoleInLevel.Plumber)
                        Begin(executor, info.character!, state);
            });
            yield return Watch("...", 3);
        }
    }

    /// <summary>All who may wait for the plumber, side by side.</summary>
    public IEnumerable<SceneStep> Clients() =>
        Crowd(Named<SpeciallRoomSkinType>().Select(DataHub.Instance.Characters.GetCharacterTemplateByType));

    /// <summary>The plumber in each of his skins.</summary>
    public IEnumerable<SceneStep> Skins() =>
        Crowd(Named<PlumberSkinType>().Select(DataHub.Instance.Characters.GetCharacterTemplateByType));

    private static IEnumerable<SceneStep> Crowd(IEnumerable<Character?> templates)
    {
        const int Columns = 5;
        Stage.Camera().OrthographicSize = 34;
        var spawner = new CharacterSpawner();
        foreach (var template in templates)
        {
            var (row, column) = Math.DivRem(spawner.CharacterInfos.Count, Columns);
            Spawn(spawner, template!.Owner, new Vector3((column - 2) * 7.6f, 21 - row * 13, 0));
        }
        var executor = new CharacterStateExecutor(ServicesHub.Instance.Sounds);
        CharactersState[] moods = [CharactersState.Idle, CharactersState.SuccessfulFinish, CharactersState.UnsuccessfullFinish];
        foreach (var state in moods)
        {
            yield return Do(state.ToString(), () => spawner.CharacterInfos.ForEach(info => Begin(executor, info.character!, state)));
            yield return Watch("...", 3);
        }
    }

    private static IEnumerable<T> Named<T>()
        where T : struct, Enum => Enum.GetValues<T>().Skip(1);

    /// <summary>Each movement of the plumber as a row of pictures, a tenth of a second apart.</summary>
    public IEnumerable<SceneStep> Movements()
    {
        const int Columns = 6;
        const int Count = 30;
        Stage.Camera().OrthographicSize = 36;
        var executor = new CharacterStateExecutor(ServicesHub.Instance.Sounds);
        foreach (var state in States)
        {
            var spawner = new CharacterSpawner();
            for (int i = 0; i < Count; i++)
                Spawn(spawner, people[0].Name, new Vector3((i % Columns - 2.5f) * 6.7f, 22 - i / Columns * 13.4f, 0));
            yield return Watch("they wait", 0.2f);
            // The last one begins first, so that the first is the youngest.
            for (int i = Count - 1; i >= 0; i--)
            {
                Begin(executor, spawner.CharacterInfos[i].character!, state);
                yield return Watch(state.ToString(), 0.099f);
            }
            yield return Watch(state.ToString(), 1);
            spawner.Dispose();
        }
    }

    /// <summary>Acid runs over somebody, who becomes a friendly jelly.</summary>
    public IEnumerable<SceneStep> Goo()
    {
        Stage.Camera().OrthographicSize = 12;
        var spawner = new CharacterSpawner();
        Spawn(spawner, "Bather", new Vector3(0, -4, 0));
        var client = spawner.CharacterInfos[0];
        yield return Watch("she waits", 0.5f);
        yield return Do("acid", () =>
        {
            Begin(new CharacterStateExecutor(ServicesHub.Instance.Sounds), client.character!, CharactersState.AcidOnFinish);
            var place = new CharacterPlace { spawnPoint = client.sceneObject.Transform.Parent! };
            spawner.SpawnCharacter(RoleInLevel.Goo, DataHub.Instance.Characters.GetGooTemplate()!, place);
        });
        yield return Until("it has covered her", () => !client.sceneObject.IsActive, 2);
        yield return Watch("a friendly jelly", 2);
    }

    /// <summary>Drag the mouse anywhere: everybody looks at it.</summary>
    public IEnumerable<SceneStep> Sight()
    {
        var table = Assets.Load<GameManager>("Scenes/Table")!.Copy();
        var spawner = new CharacterSpawner();
        for (int i = 0; i < people.Length; i++)
            Spawn(spawner, people[i].Name, PlaceOf(i), i % 3 == 2 ? SpawnSide.Left : SpawnSide.Right);
        yield return Watch("they wait", 0.5f);
        foreach (var place in (Vector2[])[new(0, 0), new(-9, 14), new(9, 14), new(9, -16), new(-9, -16), new(0, 3)])
        {
            var seen = table.GameCamera.WorldToScreen(new Vector3(place, 0)).Flat;
            yield return Do($"drag to {place.X}, {place.Y}", () => Pointer.Report(seen, true));
            yield return Watch("all eyes are there", 0.4f);
        }
        yield return Do("let go", () => Pointer.Report(Vector2.Zero, false));
        yield return Watch("their eyes come to rest", 0.5f);
    }

    /// <summary>Three above, two below.</summary>
    private static Vector3 PlaceOf(int i) => i < 3 ? new(i * 7.4f - 7.4f, 2, 0) : new(i * 7.4f - 25.9f, -14, 0);

    private static IEnumerable<CharactersState> States => Named<CharactersState>();

    private static void Begin(CharacterStateExecutor executor, Character character, CharactersState state) =>
        executor.Execute(character.StatesAnimData!.GetDataByState(state), character, 3, null, state);

    private static void Spawn(CharacterSpawner spawner, string who, Vector3 place, SpawnSide side = SpawnSide.Right) =>
        Spawn(spawner, Assets.Load<SceneObject>("Prefabs/Characters/" + who)!, place, side);

    private static void Spawn(CharacterSpawner spawner, SceneObject template, Vector3 place, SpawnSide side = SpawnSide.Right)
    {
        var point = new SceneObject("place").Transform;
        point.Position = place;
        var role = template.Name == people[0].Name ? RoleInLevel.Plumber : RoleInLevel.Girl;
        spawner.SpawnCharacter(role, template, new CharacterPlace { spawnPoint = point, lookSide = side });
    }
}

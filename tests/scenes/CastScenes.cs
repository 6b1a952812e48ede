namespace Scenes;

/// <summary>The people of the game, and all that they can do.</summary>
public sealed class CastScenes : SceneBook
{
    private static readonly string[] people = ["Plumber", "Bather", "Granny", "Cook", "Driver"];

    /// <summary>Everybody side by side, through all states of a segment.</summary>
    public IEnumerable<SceneStep> Cast()
    {
        Stage.Camera();
        var spawner = new CharacterSpawner();
        for (int i = 0; i < people.Length; i++)
            Spawn(spawner, people[i], new Vector3(i % 3 * 7.4f - (i < 3 ? 7.4f : 3.7f), i < 3 ? 2 : -14, 0));
        var executor = new CharacterStateExecutor();
        foreach (var state in Enum.GetValues<CharactersState>().Skip(1))
        {
            yield return Do(state.ToString(), () => Play(executor, spawner, state));
            yield return Watch("...", 3);
        }
    }

    /// <summary>Each state as an animator sees it: the plumber again and again, each a little later than the one before.</summary>
    public IEnumerable<SceneStep> Movements() => Film("Plumber");

    private static IEnumerable<SceneStep> Film(string who)
    {
        const int Columns = 7;
        const int Count = 21;
        const float Pause = 0.08f;
        Stage.Camera();
        var executor = new CharacterStateExecutor();
        foreach (var state in Enum.GetValues<CharactersState>().Skip(1))
        {
            var spawner = new CharacterSpawner();
            for (int i = 0; i < Count; i++)
                Spawn(spawner, who, new Vector3((i % Columns - 3) * 7.4f, 7.6f - i / Columns * 13, 0));
            yield return Watch("they wait", 0.32f);
            for (int i = Count - 1; i >= 0; i--)
            {
                var character = spawner.CharacterInfos[i].character!;
                executor.Execute(character.StatesAnimData!.GetDataByState(state), character, 9, null, state);
                yield return Watch(state.ToString(), Pause);
            }
            yield return Watch(state.ToString(), 2);
            spawner.Dispose();
        }
    }

    private static void Spawn(CharacterSpawner spawner, string who, Vector3 place)
    {
        var point = new SceneObject(who).Transform;
        point.Position = place;
        spawner.SpawnCharacter(who == "Plumber" ? RoleInLevel.Plumber : RoleInLevel.Girl, Assets.Load<SceneObject>("Prefabs/Characters/" + who)!, new CharacterPlace { spawnPoint = point, lookSide = SpawnSide.Right });
    }

    private static void Play(CharacterStateExecutor executor, CharacterSpawner spawner, CharactersState state)
    {
        foreach (var info in spawner.CharacterInfos)
        {
            // Only he who lays hoses minds them.
            if (state is (CharactersState.HosePickUp or CharactersState.HoseInHands or CharactersState.HoseConnected) && info.role != RoleInLevel.Plumber)
                continue;
            executor.Execute(info.character!.StatesAnimData!.GetDataByState(state), info.character, 3, null, state);
        }
    }
}

namespace Engine;

/// <summary>
/// Authored values out of which an asset is made: <c>!RoundedBox { size: [2, 1, 1] }</c> gives a mesh where a class
/// <c>RoundedBox : Recipe&lt;Mesh&gt;</c> exists. It is written into a file of its own, or at the place of use.
/// </summary>
public abstract class Recipe<T> : IRecipe
    where T : EngineObject
{
    protected internal abstract T Make();

    EngineObject IRecipe.Make() => Make();
}

internal interface IRecipe
{
    EngineObject Make();
}

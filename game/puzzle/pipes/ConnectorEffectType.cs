namespace Quellan.Pipes;

/// <summary>The family of effects that pour out of an open connector.</summary>
public enum ConnectorEffectType
{
    None = 0,
    Pipe = 1,
    Hose = 2,
    Shower = 3,
}

namespace Quellan.Pipes;

/// <summary>An outlet over somebody: liquid falls in many thin streams, and not in one that would cover a face.</summary>
public sealed class ShowerHead : PipeConnector
{
    public override void SetDefaults()
    {
        base.SetDefaults();
        ConnectorType = ConnectorEffectType.Shower;
    }
}

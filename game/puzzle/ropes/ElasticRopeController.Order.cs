namespace Quellan.Pipes;

/// <summary>Which hose lies in front of which.</summary>
public sealed partial class ElasticRopeController
{
    private const int HoseShadowZBaseOffset = 30;

    private static readonly int HoseShadowZOffsetID = Shader.Property("_ShadowRangeZ");
    private static readonly int ConnectorShadowZOffsetID = Shader.Property("_OutlineRange_Z");

    /// <summary>Puts the hose in its place in the order of drawing; 0 is in front.</summary>
    public void UpdateZPos(int hoseIndex)
    {
        CurrentZPos = (hoseIndex + 1) * 2;
        float shadow = hoseIndex + HoseShadowZBaseOffset;
        material.Properties.Set(HoseShadowZOffsetID, shadow);
        GetBelow<HoseConnector>()?.GetBelow<Renderer>()?.Material?.Properties.Set(ConnectorShadowZOffsetID, shadow);
    }
}

using static Quellan.Pipes.BaseConnector;

public sealed partial class LiquidSource
{
    /// <summary>How a source pours. Every drop keeps a copy, so that it can be poured again elsewhere.</summary>
    public struct LiquidParticleSystemInfo
    {
        /// <summary>The template of a drop.</summary>
        public SceneObject particle;

        public LiquidType liquid;

        /// <summary>Which of the liquid's colours; below 0 any.</summary>
        public int colorIndex;

        /// <summary>Drops per second.</summary>
        public float rate;

        public float speed;

        /// <summary>Degrees from one edge of the jet to the other.</summary>
        public float angleVariance;

        /// <summary>Seconds; 0 is for ever.</summary>
        public float life;

        public float startScale;
        public float endScale;

        /// <summary>Drops begin on a disc of this size, most of them near its middle.</summary>
        public float spawnRadius;

        /// <summary>Pulls drops that live for ever, so that they get through narrow places.</summary>
        public float additionalGravity;
    }
}

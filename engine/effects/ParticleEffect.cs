namespace Engine;

/// <summary>
/// Many small things that are born, fly and vanish: sparks, drops, smoke. All sizes, speeds and forces grow with the object's scale.
/// Effects on objects below belong to it: play and stop reach them, too.
/// </summary>
public sealed partial class ParticleEffect : Renderer
{
    // ---- when

    /// <summary>Length of a cycle in seconds.</summary>
    [field: Authored] public float Seconds { get; set; } = 1;

    [field: Authored] public bool Loops { get; set; }

    /// <summary>A looping effect begins as if it had been playing for a cycle.</summary>
    [field: Authored] public bool Prewarms { get; set; }

    /// <summary>Begins by itself whenever its object is switched on.</summary>
    [field: Authored] public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Seconds before the first particle.</summary>
    [field: Authored] public float Delay { get; set; }

    /// <summary>Particles per second.</summary>
    [field: Authored] public float Rate { get; set; }

    [field: Authored] public ParticleBurst[] Bursts { get; set; } = [];

    // ---- how they are born

    [field: Authored] public EmitterShape Shape { get; set; } = new();
    [field: Authored] public Spread Life { get; set; } = 1;
    [field: Authored] public Spread Speed { get; set; }
    [field: Authored] public Spread Size { get; set; } = 1;

    /// <summary>Degrees, and how many more in each second.</summary>
    [field: Authored] public Spread Angle { get; set; }

    [field: Authored] public Spread Spin { get; set; }

    /// <summary>Degrees per second about an axis in the picture's plane, as coins turn over.</summary>
    [field: Authored] public Spread Tumble { get; set; }

    /// <summary>One after the other.</summary>
    [field: Authored] public Color[] Colors { get; set; } = [Color.White];

    // ---- how they live

    /// <summary>Multiplies the size, from birth (0) to the end (1).</summary>
    [field: Authored] public Curve? SizeOverLife { get; set; }

    /// <summary>Multiplies the colour, from birth (0) to the end (1).</summary>
    [field: Authored] public Gradient? ColorOverLife { get; set; }

    /// <summary>Speed gained in each second, in the world's directions.</summary>
    [field: Authored] public Vector3 Gravity { get; set; }

    /// <summary>The part of the speed that the air takes in each second, roughly.</summary>
    [field: Authored] public float Drag { get; set; }

    /// <summary>To and fro on their way, as bubbles do: how far to either side, and in how many seconds.</summary>
    [field: Authored] public Vector2 Sway { get; set; }

    /// <summary>Particles go where the object goes. Otherwise it leaves them behind.</summary>
    [field: Authored] public bool Carries { get; set; }

    // ---- what they meet

    /// <summary>Without it they fly through everything.</summary>
    [field: Authored] public ParticleCollisions? Collisions { get; set; }
}

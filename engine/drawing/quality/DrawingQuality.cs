namespace Corvane3.Engine.Drawing;

/// <summary>How much work goes into things in space. All of it can change from one frame to the next.</summary>
public sealed record DrawingQuality
{
    /// <summary>The levels from the plainest to the finest. Machines without a graphics card get the first one.</summary>
    public static readonly IReadOnlyList<DrawingQuality> Levels =
    [
        new() { Says = "Light at corners only, soft dark patches for shadows. Made for machines without a graphics card.", StillSamples = 4, Particles = 0.5f },
        new() { Says = "Light at every point.", LightsPoints = true, Antialiasing = Antialiasing.Quick, Anisotropy = 2, Particles = 0.75f },
        new() { Says = "Real shadows, and smooth edges.", LightsPoints = true, Antialiasing = Antialiasing.Two, Anisotropy = 4, ShadowMap = 1024 },
        new() { Says = "Finer shadows with soft edges.", LightsPoints = true, Antialiasing = Antialiasing.Four,
            Anisotropy = 8, ShadowMap = 2048, HasSoftShadows = true },
        new() { Says = "The finest shadows, filters and edges.", LightsPoints = true, Antialiasing = Antialiasing.Eight,
            Anisotropy = 16, ShadowMap = 4096, HasSoftShadows = true },
    ];

    /// <summary>What the level adds to the one below it.</summary>
    public string Says { get; init; } = "";

    /// <summary>Works light out for every point, with reflections, in place of every corner.</summary>
    public bool LightsPoints { get; init; }

    /// <summary>The shadow map's width in pixels. 0: things have soft dark patches under them in place of shadows.</summary>
    public int ShadowMap { get; init; }

    public bool HasSoftShadows { get; init; }

    public Antialiasing Antialiasing { get; init; }

    /// <summary>What lies still before a resting camera is drawn once, with so many samples a pixel, and kept.</summary>
    public int StillSamples { get; init; } = 1;

    /// <summary>How many times finer pictures are read along a slant. 1: not at all.</summary>
    public int Anisotropy { get; init; } = 1;

    /// <summary>The share of particles that are born.</summary>
    public float Particles { get; init; } = 1;

    /// <summary>The picture's width as a share of the screen's.</summary>
    public float Scale { get; init; } = 1;
}

using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>One picture of things in space, and beside it the still ones alone.</summary>
internal sealed class GlSpaceFrame : IDisposable
{
    private GlTarget? fine;

    public GlTarget? Target { get; private set; }

    /// <summary>The still things, as they are copied into each frame.</summary>
    public GlTarget? Kept { get; private set; }

    /// <summary>The view for which the still things are kept; null if they are not.</summary>
    public int? KeptLook { get; set; }

    public void Fit(GL gl, int width, int height, int samples)
    {
        if (Target is { } old && (old.Width, old.Height, old.Samples) == (width, height, samples)) return;
        Dispose();
        Target = new GlTarget(gl, width, height, samples);
    }

    /// <summary>Where the still things are drawn: into the kept picture, or with more samples beside it.</summary>
    public GlTarget UseKept(GL gl, int samples)
    {
        Kept ??= new GlTarget(gl, Target!.Width, Target.Height, Target.Samples);
        if (Target!.Samples > 1 || samples <= 1) return Kept;
        if (fine?.Samples != samples)
        {
            fine?.Dispose();
            fine = new GlTarget(gl, Target.Width, Target.Height, samples);
        }
        return fine;
    }

    public void Dispose()
    {
        Target?.Dispose();
        Kept?.Dispose();
        fine?.Dispose();
        Target = Kept = fine = null;
        KeptLook = null;
    }
}

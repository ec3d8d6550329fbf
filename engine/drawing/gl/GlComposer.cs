using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Composes the passes of a frame with OpenGL 3.3. It belongs to the thread that owns the context.</summary>
public sealed class GlComposer : IDisposable
{
    private readonly GL gl;
    private readonly GlTextureCache pictures;
    private readonly GlPrograms programs;
    private readonly GlMaterials materials;
    private readonly GlFlat flat;
    private readonly GlSpace space;
    private readonly List<(DrawList List, int Version, Matrix4x4 View)> shown = [];
    private static readonly string[] SoftwareNames = ["llvmpipe", "softpipe", "swiftshader", "software", "basic render"];
    private int shownChanges, width, height;
    private bool isAnimated;

    /// <summary>How many pictures of space the last frame brought to the screen. Only the last of them is still there.</summary>
    private int spacesShown;

    /// <summary>The interface was drawn over a picture of space, which is not there any more without it.</summary>
    private bool isDrawnOver;

    public GlComposer(GL gl, ShaderLibrary shaders) : this(gl, shaders, new GlTextureCache(gl, DrawsInSoftware(gl))) { }

    internal GlComposer(GL gl, ShaderLibrary shaders, GlTextureCache pictures)
    {
        this.gl = gl;
        this.pictures = pictures;
        programs = new GlPrograms(gl, shaders);
        materials = new GlMaterials(gl, pictures, programs);
        flat = new GlFlat(gl, pictures, materials);
        space = new GlSpace(gl, shaders, pictures, materials, flat);
        gl.Disable(EnableCap.Dither);
        IsSoftware = DrawsInSoftware(gl);
        Quality = DrawingQuality.Levels[IsSoftware ? 0 : 3];
    }

    /// <summary>Meshes that the GPU holds at the moment.</summary>
    internal int MeshCount => space.Things.MeshCount;

    /// <summary>True if there is no graphics card, so that the CPU draws.</summary>
    public bool IsSoftware { get; }

    /// <summary>How things in space are drawn. The first choice is made by the machine.</summary>
    public DrawingQuality Quality
    {
        get => space.Quality;
        set
        {
            if (space.Quality == value) return;
            space.Quality = value;
            pictures.Anisotropy = value.Anisotropy;
            Forget();
        }
    }

    /// <summary>Draws the frame. False when it would look like the last one: then nothing is drawn, and the window keeps what it shows.</summary>
    public bool Compose(IReadOnlyList<DrawPass> passes, int screenWidth, int screenHeight, float time)
    {
        var isComparable = IsComparable(passes, screenWidth, screenHeight);
        if (isComparable && AreAsShown(passes, spaceOnly: false)) return false;
        var isSameSpace = isComparable && AreAsShown(passes, spaceOnly: true); // only the interface has changed
        var keepsSpace = isSameSpace && spacesShown == 1 && !isDrawnOver;
        (spacesShown, isDrawnOver) = (0, false);
        (width, height) = (screenWidth, screenHeight);
        shownChanges = AppearanceVersion.Count; // before anything is read, since other threads may go on painting
        pictures.NextFrame();
        materials.Begin(time);
        space.Things.NextFrame();
        space.Keep(texture => passes.Any(pass => pass.Target == texture));
        for (var i = 0; i < passes.Count; i++) // first what others show as a picture
        {
            if (passes[i].Target is not { } target) continue;
            if (passes[i].Space is null) DrawFlatInto(target, passes[i]);
            else i = DrawSpace(passes, i, isKept: false);
        }
        for (var i = 0; i < passes.Count; i++)
            if (passes[i].Target is null && (i >= shown.Count || shown[i] != Look(passes[i]))) Prepare(passes[i]);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        for (var i = 0; i < passes.Count; i++)
        {
            var pass = passes[i];
            if (pass.Target is not null) continue;
            if (pass.Background is { } color && pass.Space?.Background is not { A: 1 })
            {
                gl.ClearColor(color.R, color.G, color.B, color.A);
                gl.Clear(ClearBufferMask.ColorBufferBit);
            }
            if (pass.Space is null) flat.Draw(pass.Flat, pass.View, width, height);
            else
            {
                ShowDrawnOver();
                i = DrawSpace(passes, i, keepsSpace, staysOpen: !isSameSpace);
            }
        }
        ShowDrawnOver();
        Remember(passes);
        return true;
    }

    /// <summary>Makes sure that the next frame is drawn in any case, when the window lost what it showed.</summary>
    public void Forget() => shown.Clear();

    /// <summary>The frame as composed last. To be asked before the window shows it.</summary>
    public unsafe Texture Read()
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        var rows = new byte[width * height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        fixed (byte* first = rows) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Bgra, PixelType.UnsignedByte, first);
        var picture = new PixelRows(bitmap);
        for (var row = 0; row < height; row++) MemoryMarshal.Cast<byte, uint>(rows.AsSpan((height - 1 - row) * width * 4, width * 4)).CopyTo(picture[row]);
        return Texture.FromBitmap("screen", bitmap);
    }

    /// <summary>Returns what a camera has drawn into a picture, as a picture of its own that stays as it is; null before the first frame.</summary>
    internal Texture? Read(Texture target) => space.Read(target);

    public void Dispose()
    {
        space.Dispose();
        flat.Dispose();
        materials.Dispose();
        programs.Dispose();
        pictures.Dispose();
    }

    private static bool DrawsInSoftware(GL gl)
    {
        var card = gl.GetStringS(StringName.Renderer) ?? "";
        return SoftwareNames.Any(name => card.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    private void Prepare(DrawPass pass)
    {
        if (pass.Space is not { } seen)
        {
            flat.Prepare(pass.Flat, pass.View, width, height);
            return;
        }
        foreach (var step in seen.Steps)
            if (step.Flat is { } areas) flat.Prepare(areas, GlSpace.View(seen), width, height);
    }

    /// <summary>Cameras that follow each other share one picture. The result is the place of the last one.</summary>
    /// <param name="staysOpen">The flat passes that follow may be drawn over the picture, so that it can't be kept.</param>
    private int DrawSpace(IReadOnlyList<DrawPass> passes, int first, bool isKept, bool staysOpen = false)
    {
        var into = passes[first].Target;
        space.Begin(into?.Width ?? width, into?.Height ?? height, into);
        var last = first;
        for (; last < passes.Count && passes[last].Space is { } seen && passes[last].Target == into; last++)
            if (!isKept) space.Draw(seen, last == first);
        var picture = space.Finish();
        if (into is not null)
        {
            pictures.Lend(into, picture);
            return last - 1;
        }
        spacesShown++;
        var coversAll = passes[first].Space!.Background is { A: 1 };
        if (staysOpen && coversAll && space.Fits(width, height)) // in software each turn to the screen waits for all that was drawn
        {
            space.UseFlat();
            isDrawnOver = flat.IsUpsideDown = true;
        }
        else space.Show(width, height, coversAll);
        return last - 1;
    }

    private void DrawFlatInto(Texture target, DrawPass pass)
    {
        space.Begin(target.Width, target.Height, target);
        pictures.Lend(target, space.UseFlat());
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        flat.IsUpsideDown = true;
        flat.Draw(pass.Flat, pass.View, target.Width, target.Height);
        flat.IsUpsideDown = false;
    }

    /// <summary>Brings a picture of space to the screen, with what was drawn over it.</summary>
    private void ShowDrawnOver()
    {
        if (!flat.IsUpsideDown) return;
        flat.IsUpsideDown = false;
        space.Show(width, height, coversAll: true);
    }

    /// <summary>Whether a pass with the look that it had in the last frame would give the same pixels.</summary>
    private bool IsComparable(IReadOnlyList<DrawPass> passes, int screenWidth, int screenHeight) =>
        !isAnimated && (width, height) == (screenWidth, screenHeight) && shownChanges == AppearanceVersion.Count && shown.Count == passes.Count;

    private bool AreAsShown(IReadOnlyList<DrawPass> passes, bool spaceOnly)
    {
        for (var i = 0; i < shown.Count; i++)
        {
            var isSpared = spaceOnly && passes[i].Space is null && passes[i].Flat == shown[i].List;
            if (!isSpared && shown[i] != Look(passes[i])) return false;
        }
        return true;
    }

    private static (DrawList, int, Matrix4x4) Look(DrawPass pass) => (pass.Flat, pass.Space?.Look ?? pass.Flat.Version, pass.View);

    private void Remember(IReadOnlyList<DrawPass> passes)
    {
        shown.Clear();
        foreach (var pass in passes) shown.Add(Look(pass));
        isAnimated = materials.IsAnimated;
    }
}

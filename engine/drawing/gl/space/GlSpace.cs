using System.Numerics;
using System.Runtime.InteropServices;
using Corvane3.Loop;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Draws what cameras see of the things in space into a picture with depth. Still things are drawn once and kept.</summary>
internal sealed class GlSpace : IDisposable
{
    private readonly GL gl;
    private readonly GlMaterials materials;
    private readonly GlFlat flat;
    private readonly GlScreen screen;
    private readonly DrawList cover = new();
    private readonly Dictionary<Texture, GlSpaceFrame> pictures = [];
    private readonly GlSpaceFrame onScreen = new();
    private readonly List<SpaceItem> changed = [];
    private readonly int maxSamples;
    private GlSpaceFrame frame;

    public GlSpace(GL gl, ShaderLibrary shaders, GlTextureCache pictures, GlMaterials materials, GlFlat flat)
    {
        this.gl = gl;
        this.materials = materials;
        this.flat = flat;
        Things = new GlMeshDrawer(gl, shaders, pictures, materials);
        screen = new GlScreen(gl);
        frame = onScreen;
        maxSamples = Math.Max(1, gl.GetInteger(GLEnum.MaxSamples));
    }

    public GlMeshDrawer Things { get; }

    public DrawingQuality Quality
    {
        get => Things.Quality;
        set
        {
            Things.Quality = value;
            foreach (var picture in pictures.Values.Append(onScreen)) picture.KeptLook = null;
        }
    }

    /// <summary>Begins a picture: the one that <see cref="Show"/> brings onto the screen, or a texture for others to use.</summary>
    public void Begin(int width, int height, Texture? into = null)
    {
        if (into is null) frame = onScreen;
        else if (!pictures.TryGetValue(into, out frame!)) pictures[into] = frame = new GlSpaceFrame();
        var samples = Quality.Antialiasing switch { Antialiasing.Two => 2, Antialiasing.Four => 4, Antialiasing.Eight => 8, _ => 1 };
        var scale = into is null ? Quality.Scale : 1;
        frame.Fit(gl, Math.Max(1, (int)(width * scale)), Math.Max(1, (int)(height * scale)), Math.Min(samples, maxSamples));
    }

    /// <summary>Adds what one camera sees.</summary>
    public void Draw(SpaceList list, bool isFirst)
    {
        var background = list.Background ?? (isFirst ? Rgba.Clear : null);
        Things.CastShadows(list, frame.Target!.Height);
        gl.FrontFace(FrontFaceDirection.Ccw); // the picture stands on its head, see View
        gl.Enable(EnableCap.DepthTest);
        if (isFirst && list.IsResting && HasStill(list) && !Things.HasShadows) CopyStill(list, background);
        else
        {
            frame.Target.Use();
            Clear(background);
            DrawSolid(list, list.Still, list.StillShades);
        }
        DrawSolid(list, list.Moving, list.MovingShades);
        foreach (var step in list.Steps) DrawSheer(list, step);
        materials.SetStencil(null);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(true);
        if (list.Cover.A <= 0) return;
        cover.Clear();
        cover.Fill(new Rect(-1, -1, 2, 2), list.Cover);
        flat.Draw(cover, Matrix4x4.Identity, frame.Target!.Width, frame.Target.Height);
    }

    /// <summary>Mixes the samples of the picture and answers its number on the GPU.</summary>
    public uint Finish()
    {
        frame.Target!.Finish();
        return frame.Target.Picture;
    }

    /// <summary>Whether the finished picture has only to be copied onto a screen that it covers.</summary>
    public bool Fits(int width, int height) => Quality.Antialiasing != Antialiasing.Quick && (frame.Target!.Width, frame.Target.Height) == (width, height);

    /// <summary>Has flat things drawn over the finished picture, and answers its number on the GPU.</summary>
    public uint UseFlat()
    {
        frame.Target!.UseFlat();
        return frame.Target.Picture;
    }

    /// <summary>Brings the finished picture onto the screen.</summary>
    public void Show(int width, int height, bool coversAll)
    {
        gl.Viewport(0, 0, (uint)width, (uint)height);
        if (coversAll && Fits(width, height))
        {
            frame.Target!.CopyToScreen();
            return;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        materials.SetBlend(coversAll ? Blend.Opaque : Blend.Alpha);
        screen.Show(frame.Target!, Quality.Antialiasing == Antialiasing.Quick);
    }

    /// <summary>Brings back what was drawn into a texture for others to use.</summary>
    public Texture? Read(Texture target) => pictures.TryGetValue(target, out var picture) ? picture.Target?.Read(target.Name) : null;

    /// <summary>Lets go of the pictures that no camera fills any more.</summary>
    public void Keep(Func<Texture, bool> isUsed)
    {
        foreach (var (texture, picture) in pictures.Where(pair => !isUsed(pair.Key)).ToList())
        {
            picture.Dispose();
            pictures.Remove(texture);
        }
    }

    public void Dispose()
    {
        Keep(_ => false);
        onScreen.Dispose();
        screen.Dispose();
        Things.Dispose();
    }

    private static bool HasStill(SpaceList list) => list.Still.Count > 0 || !list.StillShades.Items.IsEmpty;

    private void Clear(Rgba? background)
    {
        var what = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        if (background is { } color)
        {
            gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
            what |= ClearBufferMask.ColorBufferBit;
        }
        gl.DepthMask(true); // without it the depth stays
        gl.Clear(what);
    }

    /// <summary>Brings the still things into the picture. Only where they have changed they are drawn anew.</summary>
    private void CopyStill(SpaceList list, Rgba? background)
    {
        if (frame.KeptLook != list.ViewLook) list.StillChanges.AddAll();
        if (list.StillChanges.Parts.Count > 0) DrawStill(list, background);
        frame.KeptLook = list.ViewLook;
        list.StillChanges.Clear();
        frame.Target!.Copy(frame.Kept!);
        frame.Target.Use();
    }

    /// <summary>All parts are drawn before any is copied, since in software each change between the two pictures waits for what was drawn.</summary>
    private void DrawStill(SpaceList list, Rgba? background)
    {
        var fine = frame.UseKept(gl, Math.Min(Quality.StillSamples, maxSamples));
        var margin = 6f / Math.Min(fine.Width, fine.Height); // the pixels that Limit adds
        fine.Use();
        foreach (var change in list.StillChanges.Parts)
        {
            Limit(change, fine);
            Clear(background);
            changed.Clear();
            foreach (ref readonly var item in CollectionsMarshal.AsSpan(list.Still))
                if (Projection.AreaOf(item.Mesh.Bounds.In(item.World), list.View).Overlaps(change.Grow(margin))) changed.Add(item);
            DrawSolid(list, changed, list.StillShades);
        }
        if (fine != frame.Kept)
        {
            foreach (var change in list.StillChanges.Parts)
            {
                Limit(change, fine);
                frame.Kept!.Copy(fine);
            }
        }
        gl.Disable(EnableCap.ScissorTest);
    }

    private void Limit(Rect area, GlTarget picture)
    {
        var (left, top) = ((int)((area.Left + 1) / 2 * picture.Width) - 2, (int)((1 - area.Top) / 2 * picture.Height) - 2);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(left, top, (uint)(area.Width / 2 * picture.Width) + 5, (uint)(area.Height / 2 * picture.Height) + 5);
    }

    private void DrawSolid(SpaceList list, List<SpaceItem> items, DrawList shades)
    {
        gl.DepthMask(true);
        Things.Draw(list, CollectionsMarshal.AsSpan(items), frame.Target!.Height, isSheer: false);
        if (!Things.HasShadows) DrawFlat(list, shades);
    }

    private void DrawSheer(SpaceList list, TransparentStep step)
    {
        if (step.Flat is { } areas) DrawFlat(list, areas);
        else Things.Draw(list, CollectionsMarshal.AsSpan(list.Transparent).Slice(step.First, step.Count), frame.Target!.Height, isSheer: true);
    }

    private void DrawFlat(SpaceList list, DrawList areas)
    {
        if (areas.Items.IsEmpty) return;
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.DepthFunc(DepthFunction.Lequal);
        flat.Draw(areas, View(list), frame.Target!.Width, frame.Target.Height);
    }

    /// <summary>The first row is on top, as in all other pictures.</summary>
    internal static Matrix4x4 View(SpaceList list) => list.View * Matrix4x4.CreateScale(1, -1, 1);
}

using System.Numerics;
using System.Runtime.InteropServices;
using Corvane3.Engine.Meshes;
using Corvane3.Loop;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Draws what cameras see of the things in space into a picture with depth. Still things are drawn once and kept.</summary>
internal sealed class GlSpace : IDisposable
{
    private readonly GL gl;
    private readonly GlMaterials materials;
    private readonly GlFlat flat;
    private readonly GlSpacePrograms programs;
    private readonly GlMeshes meshes;
    private readonly GlGroups groups;
    private readonly GlScreen screen;
    private readonly DrawList cover = new();
    private readonly Dictionary<Texture, GlSpaceFrame> pictures = [];
    private readonly GlSpaceFrame onScreen = new();
    private readonly int mostSamples;
    private GlSpaceFrame frame;
    private GlShadow? shadow;

    public GlSpace(GL gl, ShaderLibrary shaders, GlPictures pictures, GlMaterials materials, GlFlat flat)
    {
        this.gl = gl;
        this.materials = materials;
        this.flat = flat;
        programs = new GlSpacePrograms(gl, shaders);
        meshes = new GlMeshes(gl);
        groups = new GlGroups(pictures);
        screen = new GlScreen(gl);
        frame = onScreen;
        mostSamples = Math.Max(1, gl.GetInteger(GLEnum.MaxSamples));
    }

    public DrawingQuality Quality { get; set; } = DrawingQuality.Levels[0];

    public int DrawCalls { get; private set; }

    /// <summary>Meshes that the graphics side holds.</summary>
    public int MeshCount => meshes.Count;

    public void NextFrame()
    {
        DrawCalls = 0;
        meshes.NextFrame();
    }

    /// <summary>Begins a picture: the one that <see cref="Show"/> brings onto the screen, or a texture for others to use.</summary>
    public void Begin(int width, int height, Texture? into = null)
    {
        if (into is null) frame = onScreen;
        else if (!pictures.TryGetValue(into, out frame!)) pictures[into] = frame = new GlSpaceFrame();
        var samples = Quality.Smoothing switch { Smoothing.Two => 2, Smoothing.Four => 4, Smoothing.Eight => 8, _ => 1 };
        var scale = into is null ? Quality.Scale : 1;
        frame.Fit(gl, Math.Max(1, (int)(width * scale)), Math.Max(1, (int)(height * scale)), Math.Min(samples, mostSamples));
    }

    /// <summary>Brings meshes, pictures and programs to the graphics side without drawing anything.</summary>
    public void Prepare(ReadOnlySpan<SpaceItem> items, in Matrix4x4 view, int height)
    {
        groups.Collect(items, view, height, keepsOrder: false);
        foreach (var group in groups.All)
        {
            meshes.Find(group.Look.Mesh);
            programs.For(group.Look.Material, Quality, Quality.ShadowMap > 0);
        }
    }

    /// <summary>Adds what one camera sees.</summary>
    public void Draw(SpaceList list, bool isFirst)
    {
        var background = list.Background ?? (isFirst ? Rgba.Clear : null);
        var hasShadows = DrawShadows(list);
        gl.FrontFace(FrontFaceDirection.Ccw); // the picture stands on its head, see View
        gl.Enable(EnableCap.DepthTest);
        var isResting = frame.ViewLook == list.ViewLook;
        frame.ViewLook = list.ViewLook;
        frame.IsKept &= isResting;
        if (hasShadows || background is null || !isResting)
        {
            frame.Target!.Use();
            Clear(background);
            DrawSolid(list, list.Still, hasShadows);
            if (!hasShadows) DrawFlat(list, list.StillShades);
        }
        else CopyStill(list, background);
        DrawSolid(list, list.Moving, hasShadows);
        if (!hasShadows) DrawFlat(list, list.MovingShades);
        foreach (var step in list.Steps) DrawSheer(list, step, hasShadows);
        materials.SetStencil(null);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(true);
        if (list.Cover.A <= 0) return;
        cover.Clear();
        cover.Fill(new Rect(-1, -1, 2, 2), list.Cover);
        flat.Draw(cover, Matrix4x4.Identity, frame.Target!.Width, frame.Target.Height);
    }

    /// <summary>Mixes the samples of the picture and answers its number on the graphics side.</summary>
    public uint Finish()
    {
        frame.Target!.Finish();
        return frame.Target.Picture;
    }

    /// <summary>Brings the finished picture onto the screen.</summary>
    public void Show(int width, int height, bool coversAll)
    {
        gl.Viewport(0, 0, (uint)width, (uint)height);
        if (coversAll && Quality.Smoothing != Smoothing.Quick && (frame.Target!.Width, frame.Target.Height) == (width, height))
        {
            frame.Target.CopyToScreen();
            return;
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        materials.SetBlend(coversAll ? Blend.Opaque : Blend.Alpha);
        screen.Show(frame.Target!, Quality.Smoothing == Smoothing.Quick);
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
        shadow?.Dispose();
        screen.Dispose();
        meshes.Dispose();
        programs.Dispose();
    }

    private void Clear(Rgba? background)
    {
        var what = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        if (background is { } colour)
        {
            gl.ClearColor(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A);
            what |= ClearBufferMask.ColorBufferBit;
        }
        gl.Clear(what);
    }

    /// <summary>Brings the still things into the picture. Only where they have changed they are drawn anew.</summary>
    private void CopyStill(SpaceList list, Rgba? background)
    {
        var change = frame.IsKept ? list.StillChange : new Rect(-1, -1, 2, 2);
        if (change.Width > 0)
        {
            var fine = frame.UseKept(gl, Math.Min(Quality.StillSamples, mostSamples));
            fine.Use();
            Limit(change, fine);
            Clear(background);
            DrawSolid(list, list.Still, false);
            DrawFlat(list, list.StillShades);
            if (fine != frame.Kept) frame.Kept!.Copy(fine);
            gl.Disable(EnableCap.ScissorTest);
        }
        frame.IsKept = true;
        list.StillChange = default;
        frame.Target!.Copy(frame.Kept!);
    }

    private void Limit(Rect area, GlTarget picture)
    {
        var (left, top) = ((int)((area.Left + 1) / 2 * picture.Width) - 2, (int)((1 - area.Top) / 2 * picture.Height) - 2);
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(left, top, (uint)(area.Width / 2 * picture.Width) + 5, (uint)(area.Height / 2 * picture.Height) + 5);
    }

    private void DrawSolid(SpaceList list, List<SpaceItem> items, bool hasShadows)
    {
        gl.DepthMask(true);
        Draw(list, CollectionsMarshal.AsSpan(items), hasShadows, keepsOrder: false);
    }

    private void DrawSheer(SpaceList list, SheerStep step, bool hasShadows)
    {
        gl.DepthMask(false);
        if (step.Flat is null)
        {
            Draw(list, CollectionsMarshal.AsSpan(list.Sheer).Slice(step.First, step.Count), hasShadows, keepsOrder: true);
            return;
        }
        DrawFlat(list, step.Flat);
    }

    private void DrawFlat(SpaceList list, DrawList things)
    {
        if (things.Items.IsEmpty) return;
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.DepthFunc(DepthFunction.Lequal);
        flat.Draw(things, View(list), frame.Target!.Width, frame.Target.Height);
    }

    /// <summary>The first row is on top, as in all other pictures.</summary>
    private static Matrix4x4 View(SpaceList list) => list.View * Matrix4x4.CreateScale(1, -1, 1);

    private void Draw(SpaceList list, ReadOnlySpan<SpaceItem> items, bool hasShadows, bool keepsOrder)
    {
        if (items.IsEmpty) return;
        groups.Collect(items, list.View, frame.Target!.Height, keepsOrder);
        meshes.Upload(groups.Things);
        GlProgram? before = null;
        foreach (var group in groups.All)
        {
            var program = programs.For(group.Look.Material, Quality, hasShadows);
            gl.UseProgram(program.Id);
            if (program != before) SetView(program, list, hasShadows);
            before = program;
            SetState(group.Look, keepsOrder);
            if (program.Shader is { } shader) materials.SetValues(program, shader, group.Look.Material, group.Look.Overrides);
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, group.Look.Picture);
            gl.BindSampler(0, 0);
            Draw(group);
        }
    }

    private void Draw(GlGroup group)
    {
        meshes.Draw(meshes.Find(group.Look.Mesh), group.Look.Part, group.First, group.Things.Count);
        DrawCalls++;
    }

    private void SetState(in GlSpaceLook look, bool isSheer)
    {
        var material = look.Material;
        materials.SetBlend(isSheer ? material.Blend : Blend.Opaque);
        materials.SetStencil(material.Stencil);
        if (isSheer) gl.DepthMask(material.WritesDepth);
        gl.DepthFunc(GlMaterials.Comparison(material.DepthTest));
        if (material.Cull == Cull.None) gl.Disable(EnableCap.CullFace);
        else gl.Enable(EnableCap.CullFace);
        gl.CullFace(material.Cull == Cull.Back == look.IsMirrored ? TriangleFace.Front : TriangleFace.Back);
    }

    private void SetView(GlProgram program, SpaceList list, bool hasShadows)
    {
        Set(program.Place("view"), View(list));
        gl.Uniform3(program.Place("eye"), list.Eye);
        SetLights(program, list.Lights);
        if (!hasShadows) return;
        const int Unit = 15;
        gl.ActiveTexture(TextureUnit.Texture0 + Unit);
        gl.BindTexture(TextureTarget.Texture2D, shadow!.Map);
        gl.Uniform1(program.Place("shadowMap"), Unit);
        gl.Uniform1(program.Place("shadowPixel"), 1f / shadow.Size);
        Set(program.Place("shadowView"), shadow.View);
    }

    private void SetLights(GlProgram program, List<SpaceLight> lights)
    {
        var (sky, count) = (Vector3.Zero, 0);
        foreach (var light in lights)
        {
            if (light.Kind == LightKind.Sky) sky += light.Colour;
            else if (count < SpaceCode.MostLights)
            {
                var isLamp = light.Kind == LightKind.Lamp;
                gl.Uniform4(program.Place($"lightPlaces[{count}]"), new Vector4(light.Place, isLamp ? 1 : 0));
                gl.Uniform4(program.Place($"lightColours[{count++}]"), new Vector4(light.Colour, isLamp ? 1 / MathF.Max(0.01f, light.Range) : 0));
            }
        }
        gl.Uniform3(program.Place("sky"), sky);
        gl.Uniform1(program.Place("lights"), count);
    }

    /// <summary>The first light's shadows. False when there are none to be drawn.</summary>
    private bool DrawShadows(SpaceList list)
    {
        if (Quality.ShadowMap == 0 || list.Lights.Count == 0 || !list.Lights[0].CastsShadows) return false;
        var casters = list.Still.Concat(list.Moving).Where(item => item.CastsShadow).ToArray();
        if (casters.Length == 0) return false;
        if (shadow?.Size != Quality.ShadowMap)
        {
            shadow?.Dispose();
            shadow = new GlShadow(gl, Quality.ShadowMap);
        }
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Less);
        gl.Disable(EnableCap.CullFace);
        shadow.Begin(list.Lights[0], casters.Select(item => item.Mesh.Bounds.In(item.World)).Aggregate((a, b) => a.Union(b)));
        var program = programs.Depth;
        groups.Collect(casters, list.View, frame.Target!.Height, keepsOrder: false);
        meshes.Upload(groups.Things);
        gl.UseProgram(program.Id);
        Set(program.Place("view"), shadow.View);
        foreach (var group in groups.All) Draw(group);
        return true;
    }

    private unsafe void Set(int place, Matrix4x4 matrix) => gl.UniformMatrix4(place, 1, false, (float*)&matrix);
}

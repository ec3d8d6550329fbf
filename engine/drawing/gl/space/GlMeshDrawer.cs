/*
 * Turns lists of items into instanced draw calls. Items are gathered into groups of one look,
 * their instances go into one shared buffer, and each group is drawn with its own program, state
 * and picture. CastShadows comes before Draw, since it decides HasShadows and draws the depth map
 * that Draw reads. Both use the same groups and instance buffer, so each call replaces what the
 * one before collected.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Draws meshes with their materials, in the light of a list.</summary>
internal sealed class GlMeshDrawer(GL gl, ShaderLibrary shaders, GlTextureCache pictures, GlMaterials materials) : IDisposable
{
    private readonly GlSpacePrograms programs = new(gl, shaders);
    private readonly GlMeshes meshes = new(gl);
    private readonly GlGroups groups = new(pictures);
    private GlShadow? shadow;

    public DrawingQuality Quality { get; set; } = DrawingQuality.Levels[0];

    /// <summary>Meshes that the GPU holds.</summary>
    public int MeshCount => meshes.Count;

    /// <summary>True if real shadows are drawn, so that no dark patches are needed.</summary>
    public bool HasShadows { get; private set; }

    public void NextFrame() => meshes.NextFrame();

    /// <summary>Draws items into a picture of a height. Solid ones may come in any order, transparent ones keep theirs.</summary>
    public void Draw(SpaceList list, ReadOnlySpan<SpaceItem> items, int height, bool isSheer)
    {
        if (items.IsEmpty) return;
        groups.Collect(items, list.View, height, isSheer);
        // Has to follow Collect and come before any group is drawn, because First of a group
        // counts from the start of this buffer.
        meshes.Upload(groups.Things);
        GlProgram? before = null;
        foreach (var group in groups.All)
        {
            var program = programs.For(group.Look.Material, Quality, HasShadows);
            gl.UseProgram(program.Id);
            // Uniforms stay with their program, so view, lights and shadow are set only when the
            // program changes. If the groups use programs A, B, A, then A is set twice.
            if (program != before) SetView(program, list);
            before = program;
            SetState(group.Look, isSheer);
            if (program.Shader is { } shader) materials.SetValues(program, shader, group.Look.Material, group.Look.Overrides);
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, group.Look.Picture);
            gl.BindSampler(0, 0);
            Draw(group);
        }
    }

    /// <summary>Finds out what the first light does not see. The things that are drawn next lie in its shadows.</summary>
    public void CastShadows(SpaceList list, int height)
    {
        HasShadows = Quality.ShadowMap > 0 && list.Lights.Count > 0 && list.Lights[0].CastsShadows;
        if (!HasShadows) return;
        var casters = list.Still.Concat(list.Moving).Where(item => item.CastsShadow).ToArray();
        HasShadows = casters.Length > 0;
        if (!HasShadows) return;
        // A missing shadow has a null size, which differs from any number, so this makes the map
        // at first use as well as after a change of quality.
        if (shadow?.Size != Quality.ShadowMap)
        {
            shadow?.Dispose();
            shadow = new GlShadow(gl, Quality.ShadowMap);
        }
        gl.Enable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Less);
        // Both sides of a mesh cast a shadow, whatever its material culls.
        gl.Disable(EnableCap.CullFace);
        // Aggregate has no start value and throws on an empty array; the return above for no
        // casters prevents that.
        shadow.Begin(list.Lights[0], casters.Select(item => item.Mesh.Bounds.In(item.World)).Aggregate((a, b) => a.Union(b)));
        var program = programs.Depth;
        groups.Collect(casters, list.View, height, keepsOrder: false);
        meshes.Upload(groups.Things);
        gl.UseProgram(program.Id);
        Set(program.LocationOf("view"), shadow.View);
        foreach (var group in groups.All) Draw(group);
    }

    public void Dispose()
    {
        shadow?.Dispose();
        meshes.Dispose();
        programs.Dispose();
    }

    private void Draw(GlGroup group) => meshes.Draw(meshes.Find(group.Look.Mesh), group.Look.Part, group.First, group.Things.Count);

    private void SetState(in GlSpaceState look, bool isSheer)
    {
        var material = look.Material;
        // Solid things ignore the blend of their material, and their depth mask is left as it is.
        materials.SetBlend(isSheer ? material.Blend : Blend.Opaque);
        materials.SetStencil(material.Stencil);
        if (isSheer) gl.DepthMask(material.WritesDepth);
        gl.DepthFunc(GlMaterials.Comparison(material.DepthTest));
        if (material.Cull == Cull.None) gl.Disable(EnableCap.CullFace);
        else gl.Enable(EnableCap.CullFace);
        // Mirroring turns the winding of triangles round, so the culled side swaps. Cull.Back
        // gives Back normally and Front when mirrored; Cull.Front gives the reverse. With
        // Cull.None the value has no effect, as culling is off.
        gl.CullFace(material.Cull == Cull.Back == look.IsMirrored ? TriangleFace.Front : TriangleFace.Back);
    }

    private void SetView(GlProgram program, SpaceList list)
    {
        Set(program.LocationOf("view"), GlSpace.View(list));
        gl.Uniform3(program.LocationOf("eye"), list.Eye);
        SetLights(program, list.Lights);
        if (!HasShadows) return;
        const int Unit = 15;
        gl.ActiveTexture(TextureUnit.Texture0 + Unit);
        // The map exists here, because CastShadows leaves HasShadows true only on the path that
        // makes it.
        gl.BindTexture(TextureTarget.Texture2D, shadow!.Map);
        gl.Uniform1(program.LocationOf("shadowMap"), Unit);
        gl.Uniform1(program.LocationOf("shadowPixel"), 1f / shadow.Size);
        Set(program.LocationOf("shadowView"), shadow.View);
    }

    private void SetLights(GlProgram program, List<SpaceLight> lights)
    {
        // Sky lights are summed into one color and take no slot. Others fill slots in list order,
        // and those beyond MaxLights are left out.
        var (sky, count) = (Vector3.Zero, 0);
        foreach (var light in lights)
        {
            if (light.Kind == LightKind.Sky) sky += light.Color;
            else if (count < SpaceShaderSource.MaxLights)
            {
                var isLamp = light.Kind == LightKind.Lamp;
                gl.Uniform4(program.LocationOf($"lightPlaces[{count}]"), new Vector4(light.Position, isLamp ? 1 : 0));
                // A lamp passes one over its range, so 5 gives 0.2; the floor of 0.01 keeps a
                // range of 0 from dividing by zero. The count rises only here, so that place and
                // color share one index.
                gl.Uniform4(program.LocationOf($"lightColors[{count++}]"), new Vector4(light.Color, isLamp ? 1 / MathF.Max(0.01f, light.Range) : 0));
            }
        }
        gl.Uniform3(program.LocationOf("sky"), sky);
        gl.Uniform1(program.LocationOf("lights"), count);
    }

    /// <summary>
    /// Writes to the program in use, so UseProgram has to come first. The rows of the matrix arrive
    /// as columns, which suits a shader that multiplies matrix by vector.
    /// </summary>
    private unsafe void Set(int place, Matrix4x4 matrix) => gl.UniformMatrix4(place, 1, false, (float*)&matrix);
}

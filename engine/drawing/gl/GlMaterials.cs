/*
 * Puts the GL state in place for the next draw call. Use asks GlPrograms for a program, binds the
 * picture to unit 0, then has SetValues, SetStencil and SetBlend do the rest. Begin comes before
 * the first Use of a frame, since it sets the time that animated shaders read and clears
 * IsAnimated. SetValues can also be called alone, but writes to the program in use, so UseProgram
 * must have run for the same program. The last stencil is remembered between calls, so the stencil
 * test should be changed through SetStencil alone.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Sets programs, values and blending for what is drawn next.</summary>
internal sealed class GlMaterials(GL gl, GlTextureCache pictures, GlPrograms programs) : IDisposable
{
    private readonly uint exact = ExactSampler(gl);
    private float time;
    /// <summary>
    /// Null stands for a disabled test, which is also how a GL context starts. Begin leaves it as
    /// it is, because GL keeps its state between frames too.
    /// </summary>
    private Stencil? stencil;

    /// <summary>Whether a shader was used that moves by itself.</summary>
    public bool IsAnimated { get; private set; }

    public void Begin(float now)
    {
        time = now;
        IsAnimated = false;
    }

    public void Use(in GlDrawState look)
    {
        var program = programs.For(look);
        gl.UseProgram(program.Id);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, look.Texture);
        // A bound sampler overrides the filter and wrapping of the texture; 0 unbinds it, so the
        // texture's own settings count again.
        gl.BindSampler(0, look.IsExact ? exact : 0);
        if (program.Shader is { } shader)
        {
            gl.Uniform1(program.LocationOf("isTurned"), look.IsTurned ? 1 : 0);
            // The material cannot be null here: GlPrograms.For returns a program with a shader
            // only for a look that has a material.
            SetValues(program, shader, look.Material!);
        }
        SetStencil(look.Material?.Stencil);
        // An opaque look wins over its material: with Blend.Add and IsOpaque, blending is still
        // turned off.
        SetBlend(look.IsOpaque ? Blend.Opaque : look.Material?.Blend ?? Blend.Alpha);
    }

    public void Dispose() => gl.DeleteSampler(exact);

    /// <param name="overrides">Values that take the place of the material's.</param>
    public void SetValues(GlProgram program, Shader shader, Material material, MaterialValues? overrides = null)
    {
        if (shader.IsAnimated)
        {
            IsAnimated = true;
            gl.Uniform1(program.LocationOf("time"), time);
        }
        // Unit 0 belongs to the picture itself. A shader with a float and two textures uses units
        // 1 and 2, since only textures count up.
        var unit = 1;
        foreach (var property in shader.Properties)
        {
            if (property.Kind == PropertyKind.Texture)
            {
                SetTexture(program, property.Name, overrides?.Textures ?? material.Textures, material.Textures, unit++);
                continue;
            }
            // The override wins, then the material's value, then the shader's default. Without
            // overrides the first test compares null with true and fails.
            var value = overrides?.Values.TryGetValue(property.Name, out var other) == true ? other
                : material.Values.TryGetValue(property.Name, out var own) ? own : property.Default;
            if (property.Kind == PropertyKind.Float) gl.Uniform1(program.LocationOf(property.Name), value.X);
            else gl.Uniform4(program.LocationOf(property.Name), value);
        }
        // SetTexture leaves its own unit active, and later binds would land there instead of on
        // unit 0.
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    private void SetTexture(GlProgram program, string name, IReadOnlyDictionary<string, TextureSlot> first,
        IReadOnlyDictionary<string, TextureSlot> second, int unit)
    {
        var slot = first.TryGetValue(name, out var own) || second.TryGetValue(name, out own) ? own : new TextureSlot(Texture.White);
        // The unit is chosen before FindOwn runs, because FindOwn may upload and so bind a texture
        // to the active unit. Otherwise that would push out the picture on unit 0.
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, pictures.FindOwn(slot.Texture).Texture);
        // Both suffixes have to match the names that GlPrograms.Properties declares.
        gl.Uniform1(program.LocationOf(name + "_texture"), unit);
        gl.Uniform4(program.LocationOf(name + "_place"), new Vector4(slot.Scale, slot.Offset.X, slot.Offset.Y));
    }

    public void SetBlend(Blend blend)
    {
        if (blend == Blend.Opaque)
        {
            gl.Disable(EnableCap.Blend);
            return;
        }
        gl.Enable(EnableCap.Blend);
        // The factors expect colors already multiplied by their alpha, as the vertex code does
        // with the tint. Half-transparent white is 0.5 in all four channels, and over a red of 1
        // gives 0.5 + 1 * (1 - 0.5) = 1.
        var (source, target) = blend switch
        {
            Blend.Add => (BlendingFactor.One, BlendingFactor.One),
            Blend.Multiply => (BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha),
            Blend.Keep => (BlendingFactor.Zero, BlendingFactor.One),
            Blend.Screen => (BlendingFactor.One, BlendingFactor.OneMinusSrcColor),
            _ => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
        };
        gl.BlendFunc(source, target);
    }

    /// <summary>Sets the stencil test. Only pictures of things in space have a stencil; elsewhere this does nothing.</summary>
    public void SetStencil(Stencil? wanted)
    {
        if (stencil == wanted) return;
        stencil = wanted;
        if (wanted is not { } use)
        {
            gl.Disable(EnableCap.StencilTest);
            return;
        }
        gl.Enable(EnableCap.StencilTest);
        // The cast works because GL uses the same constants for depth and stencil comparisons.
        gl.StencilFunc((StencilFunction)Comparison(use.Test), use.Reference, use.ReadMask);
        gl.StencilMask(use.WriteMask);
        gl.StencilOp(Operation(use.Fail), Operation(use.DepthFail), Operation(use.Pass));
    }

    public static DepthFunction Comparison(DepthTest test) => test switch
    {
        DepthTest.Never => DepthFunction.Never,
        DepthTest.Less => DepthFunction.Less,
        DepthTest.LessOrEqual => DepthFunction.Lequal,
        DepthTest.Equal => DepthFunction.Equal,
        DepthTest.GreaterOrEqual => DepthFunction.Gequal,
        DepthTest.Greater => DepthFunction.Greater,
        DepthTest.NotEqual => DepthFunction.Notequal,
        _ => DepthFunction.Always,
    };

    /// <summary>
    /// Incr and Decr stop at the largest value and at 0 rather than wrapping around.
    /// </summary>
    private static StencilOp Operation(StencilOperation operation) => operation switch
    {
        StencilOperation.Zero => StencilOp.Zero,
        StencilOperation.Replace => StencilOp.Replace,
        StencilOperation.Increase => StencilOp.Incr,
        StencilOperation.Decrease => StencilOp.Decr,
        StencilOperation.Invert => StencilOp.Invert,
        _ => StencilOp.Keep,
    };

    /// <summary>Reads single pixels, whatever the texture says about its filter.</summary>
    private static uint ExactSampler(GL gl)
    {
        var sampler = gl.GenSampler();
        gl.SamplerParameter(sampler, SamplerParameterI.MinFilter, (int)GLEnum.Nearest);
        gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)GLEnum.Nearest);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapS, (int)GLEnum.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapT, (int)GLEnum.ClampToEdge);
        return sampler;
    }
}

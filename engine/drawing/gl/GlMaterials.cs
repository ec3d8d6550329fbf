using System.Numerics;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Sets programs, values and blending for what is drawn next.</summary>
internal sealed class GlMaterials(GL gl, GlPictures pictures, GlPrograms programs) : IDisposable
{
    private readonly uint exact = ExactSampler(gl);
    private float time;

    /// <summary>Whether a shader was used that moves by itself.</summary>
    public bool IsAnimated { get; private set; }

    public void Begin(float now)
    {
        time = now;
        IsAnimated = false;
    }

    public void Use(in GlLook look)
    {
        var program = programs.For(look);
        gl.UseProgram(program.Id);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, look.Texture);
        gl.BindSampler(0, look.IsExact ? exact : 0);
        if (program.Shader is { } shader)
        {
            gl.Uniform1(program.Place("isTurned"), look.IsTurned ? 1 : 0);
            SetValues(program, shader, look.Material!);
        }
        SetBlend(look.IsOpaque ? Blend.Opaque : look.Material?.Blend ?? Blend.Alpha);
    }

    public void Dispose() => gl.DeleteSampler(exact);

    private void SetValues(GlProgram program, Shader shader, Material material)
    {
        if (shader.IsAnimated)
        {
            IsAnimated = true;
            gl.Uniform1(program.Place("time"), time);
        }
        var unit = 1;
        foreach (var property in shader.Properties)
        {
            var value = material.Values.TryGetValue(property.Name, out var own) ? own : property.Default;
            if (property.Kind == PropertyKind.Texture) SetTexture(program, property.Name, material, unit++);
            else if (property.Kind == PropertyKind.Float) gl.Uniform1(program.Place(property.Name), value.X);
            else gl.Uniform4(program.Place(property.Name), value);
        }
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    private void SetTexture(GlProgram program, string name, Material material, int unit)
    {
        var slot = material.Textures.TryGetValue(name, out var own) ? own : new TextureSlot(Texture.White);
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, pictures.FindOwn(slot.Texture).Texture);
        gl.Uniform1(program.Place(name + "_texture"), unit);
        gl.Uniform4(program.Place(name + "_place"), new Vector4(slot.Scale, slot.Offset.X, slot.Offset.Y));
    }

    private void SetBlend(Blend blend)
    {
        if (blend == Blend.Opaque)
        {
            gl.Disable(EnableCap.Blend);
            return;
        }
        gl.Enable(EnableCap.Blend);
        var (source, target) = blend switch
        {
            Blend.Add => (BlendingFactor.One, BlendingFactor.One),
            Blend.Multiply => (BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha),
            Blend.Screen => (BlendingFactor.One, BlendingFactor.OneMinusSrcColor),
            _ => (BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha),
        };
        gl.BlendFunc(source, target);
    }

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

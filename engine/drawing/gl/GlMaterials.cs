using System.Numerics;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Sets programs, values and blending for what is drawn next.</summary>
internal sealed class GlMaterials(GL gl, GlPictures pictures, GlPrograms programs)
{
    private float time;

    /// <summary>Whether a shader was used that moves by itself.</summary>
    public bool IsAnimated { get; private set; }

    public void Begin(float now)
    {
        time = now;
        IsAnimated = false;
    }

    public void Use(Material? material, uint ownTexture)
    {
        var program = programs.For(material, ownTexture != 0);
        gl.UseProgram(program.Id);
        gl.ActiveTexture(TextureUnit.Texture0);
        if (ownTexture != 0) gl.BindTexture(TextureTarget.Texture2D, ownTexture);
        else gl.BindTexture(TextureTarget.Texture2DArray, pictures.Pages);
        if (program.Shader is { } shader) SetValues(program, shader, material!);
        SetBlend(material?.Blend ?? Blend.Alpha);
    }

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
        gl.BindTexture(TextureTarget.Texture2D, pictures.FindOwn(slot.Texture).Own);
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
}

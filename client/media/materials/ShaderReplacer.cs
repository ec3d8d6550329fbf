using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>Draws its node with a shader by name, and not at all until that is there.</summary>
[Contract]
public sealed class ShaderReplacer : Component
{
    public string shaderName { get; set; } = "";

    /// <summary>That of the node when nothing is said.</summary>
    public MeshRenderer? _renderer { get; set; }

    protected override void OnCreated() => ReplaceShader();

    public void ReplaceShader()
    {
        _renderer ??= Node.Get<MeshRenderer>();
        if (_renderer is not null && shaderName.Length > 0) ReplaceAsync(_renderer).Forget();
    }

    private async Task ReplaceAsync(MeshRenderer renderer)
    {
        renderer.Enabled = false;
        var material = renderer.OwnMaterial();
        material.Shader = (await MaterialLoader.LoadShaderByNameAsync(shaderName)).Name;
        if (renderer.Alive()) renderer.Enabled = true;
    }
}

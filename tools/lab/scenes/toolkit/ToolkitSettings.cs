using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>A screen over another one.</summary>
public sealed class ToolkitSettings : Servant
{
    public override float BlackAlpha => 0.85f;

    public override string Label_UI => "lab/toolkit/settings";
}

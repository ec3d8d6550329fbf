namespace Corvane3.UI;

/// <summary>Picture, sound, language and how duels behave. It opens over other screens.</summary>
public sealed class SettingServant() : UnbuiltServant("系统设置", "Settings")
{
    public override int Depth => 1;
}

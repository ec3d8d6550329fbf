namespace LumoGame.Bg;

/// <summary>An effect setting under the name that mats, graves and stands give it.</summary>
public sealed class BgEffectSetting : BgEffectSettingInner;

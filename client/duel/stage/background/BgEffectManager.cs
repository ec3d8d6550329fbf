namespace LumoGame.Bg;

/// <summary>The effect driver under the name that mats, graves and stands give it.</summary>
public sealed class BgEffectManager : BgEffectManagerInner;

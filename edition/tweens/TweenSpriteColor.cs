using Corvane3.Engine.Space;

namespace LumoSystem.UI;

/// <summary>Changes the color of a sprite in space.</summary>
public sealed class TweenSpriteColor() : ColorTween<SpriteRenderer>(new(static sprite => sprite.Tint, static (sprite, tint) => sprite.Tint = tint));

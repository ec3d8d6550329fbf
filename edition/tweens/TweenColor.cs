using Corvane3.Engine.Elements;

namespace LumoSystem.UI;

public sealed class TweenColor() : ColorTween<Graphic>(GraphicColors.New());

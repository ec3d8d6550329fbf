using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3;

/// <summary>Shows the game's name in the picture beside it.</summary>
public sealed class GameLogo : Component
{
    protected override void OnCreated() => Node.Get<Picture>()!.Texture = Logo.Picture;
}

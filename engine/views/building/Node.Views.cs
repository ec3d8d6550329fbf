using Corvane3.Engine.Views;

namespace Corvane3.Engine.Scene;

/// <content>The views and the theme of the scene that the node lies in.</content>
public sealed partial class Node
{
    public Theme Theme => Tree!.Views!.Theme;

    /// <summary>Adds a new copy of a view.</summary>
    public Node AddView(string address) => Tree!.Views!.Make(address, this);
}

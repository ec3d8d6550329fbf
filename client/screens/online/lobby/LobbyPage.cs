using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>One of the pages of the classic online lobby. Its labels have a scope of their own.</summary>
public abstract class LobbyPage : Component, IFlat
{
    protected static OnlineServant Online => Program.instance.online;

    /// <summary>Selects the control where keys and pad begin.</summary>
    public abstract void SelectDefault();

    protected T Part<T>(string label) where T : class => Node.Get<ElementObjectManager>()!.GetElement<T>(label)!;
}

using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Makes views by address, such as "Popup/PopupConfirm.prefab".</summary>
public interface IViewSource
{
    /// <summary>A new copy outside of every tree. The task fails when there is no such view.</summary>
    Task<Node> MakeAsync(string address);

    bool Has(string address) => true;
}

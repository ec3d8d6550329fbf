using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Loads and caches views. A screen may have several, such as one for each layout.</summary>
public abstract partial class Servant
{
    private readonly Dictionary<string, ServantUI> views = [];
    private string? loading;
    private int pendingShowDepth;
    private bool hasPendingShow;

    /// <summary>The current view; null until it is loaded.</summary>
    public ServantUI? servantUI { get; private set; }

    [Contract] public bool uiLoadInFlight => loading is not null;

    public virtual T? GetUI<T>() where T : ServantUI => servantUI.Alive() ? servantUI as T : null;

    /// <summary>Called when a view has loaded, before it is first shown.</summary>
    public virtual void FirstLoadEvent() => servantUI!.Initialize(this);

    /// <summary>Loads the view without showing it.</summary>
    public void PreloadUI()
    {
        if (loading is null && !views.ContainsKey(ViewAddress)) LoadUI();
    }

    public void LoadUI() => LoadUI(ViewAddress).Forget();

    /// <summary>Notifies all views of a layout change, and switches views if the new layout has its own.</summary>
    public void ChangeLayout()
    {
        foreach (var view in views.Values)
            if (view.Alive()) view.LayoutEvent();
        RefreshView();
    }

    /// <summary>Switches views if the screen now calls for another one than it shows.</summary>
    public void RefreshView()
    {
        if (!showing || !servantUI.Alive() || views.GetValueOrDefault(ViewAddress) == servantUI) return;
        servantUI.Hide(cover: true);
        lastSelectable = null;
        ShowView(Depth);
    }

    private void ShowView(int preDepth)
    {
        var address = ViewAddress;
        if (views.TryGetValue(address, out var view) && view.Alive())
        {
            servantUI = view;
            RefreshMoreButton();
            ApplyShowArrangement(preDepth);
            return;
        }
        transition++; // ignore the completion of any earlier transition
        inTransition = hasPendingShow = true;
        pendingShowDepth = preDepth;
        if (loading != address) LoadUI(address).Forget();
    }

    private async Task LoadUI(string address)
    {
        loading = address;
        var view = await TryMakeView(address);
        var isWanted = loading == address;
        if (isWanted) loading = null;
        if (!this.Alive())
        {
            view?.Node.Destroy();
            return;
        }
        if (view is null)
        {
            if (isWanted) GiveUpShow();
            return;
        }
        Receive(address, view);
        if (!isWanted || !hasPendingShow) return;
        hasPendingShow = inTransition = false; // the show arrangement begins its own transition, if it has one
        if (showing) ShowView(pendingShowDepth); // the address may have changed meanwhile
    }

    private async Task<ServantUI?> TryMakeView(string address)
    {
        try
        {
            var node = await Game.Views.MakeAsync(address);
            await Frame.Next(); // to show a large view is work enough for a frame
            if (node.Get<ServantUI>() is { } view) return view;
            node.Destroy();
            Log.Error($"{address} is no view of a screen.");
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"{GetType().Name} has no view: {address}", failure);
        }
        return null;
    }

    /// <summary>Activates a loaded view once, so that its components are ready for <see cref="FirstLoadEvent"/>, then hides it.</summary>
    private void Receive(string address, ServantUI view)
    {
        var shown = servantUI;
        views[address] = servantUI = view;
        view.Node.SetParent(Node);
        view.Node.Active = false;
        if (address == ViewAddress) RefreshMoreButton();
        FirstLoadEvent();
        if (!hasPendingShow && shown.Alive()) servantUI = shown;
    }

    /// <summary>Returns to the previous screen when this one cannot be shown.</summary>
    private void GiveUpShow()
    {
        var wasWanted = showing;
        showing = inTransition = hasPendingShow = false;
        if (!wasWanted) return;
        Notify.Warn(Loc.Text("This screen could not be opened."));
        if (IsBehindMore)
        {
            chosenFace = ScreenFace.Page;
            Show(Depth);
        }
        else if (IsCurrentSub) Game.CloseSubServant(this);
        else if (Game.currentServant == this && Game.lastServant is { } last && last != this) Game.ShiftToServant(last);
    }
}

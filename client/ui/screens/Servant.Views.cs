using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A screen may have several views, such as one for each layout. Each is kept once it is there.</summary>
public abstract partial class Servant
{
    private readonly Dictionary<string, ServantUI> views = [];
    private string? loading;
    private int pendingShowDepth;
    private bool hasPendingShow;

    /// <summary>The view in use; none until it is loaded.</summary>
    public ServantUI? servantUI { get; private set; }

    public bool uiLoadInFlight => loading is not null;

    public virtual T? GetUI<T>() where T : ServantUI => servantUI.Alive() ? servantUI as T : null;

    /// <summary>The view has come and is about to be shown for the first time.</summary>
    public virtual void FirstLoadEvent() => servantUI!.Initialize(this);

    /// <summary>Loads the view before anybody wants to see it.</summary>
    public void PreloadUI()
    {
        if (loading is null && !views.ContainsKey(ViewAddress)) LoadUI();
    }

    public void LoadUI() => LoadUI(ViewAddress).Forget();

    /// <summary>Tells all its views of another layout, which may have a view of its own.</summary>
    public void ChangeLayout()
    {
        foreach (var view in views.Values)
            if (view.Alive()) view.LayoutEvent();
        RefreshView();
    }

    /// <summary>Brings the view that belongs here by now, when another one is shown.</summary>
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
        transition++; // whatever still ends has nothing to say about this show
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
        hasPendingShow = false;
        if (showing) ShowView(pendingShowDepth); // the address may be another one by now
        else inTransition = false;
    }

    private async Task<ServantUI?> TryMakeView(string address)
    {
        try
        {
            var node = await Game.Views.MakeAsync(address);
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

    /// <summary>The parts of the view wake once, so that they are ready for <see cref="FirstLoadEvent"/>; then it hides.</summary>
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

    /// <summary>A screen that cannot be shown lets the last one come back.</summary>
    private void GiveUpShow()
    {
        var wasWanted = showing;
        showing = inTransition = hasPendingShow = false;
        if (!wasWanted) return;
        Notify.Warn(Loc.TrF("界面加载失败。", "This screen could not be opened."));
        if (IsBehindMore)
        {
            chosenFace = ScreenFace.Page;
            Show(Depth);
        }
        else if (IsCurrentSub) Game.CloseSubServant(this);
        else if (Game.currentServant == this && Game.lastServant is { } last && last != this) Game.ShiftToServant(last);
    }
}

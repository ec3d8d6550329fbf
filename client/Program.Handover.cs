using Corvane3.UI;

namespace Corvane3;

public sealed partial class Program
{
    public Servant? currentServant { get; set; }

    /// <summary>The main screen before the current one.</summary>
    public Servant? lastServant { get; set; }

    /// <summary>The screen that lies over the current one, such as the settings.</summary>
    public Servant? currentSubServant { get; set; }

    /// <summary>The depth of the current main screen.</summary>
    public int depth { get; set; }

    /// <summary>The screen that the user deals with: the sub-screen when there is one.</summary>
    public Servant? FrontServant => currentSubServant is { showing: true } ? currentSubServant : currentServant;

    /// <summary>Makes a screen the current one. All others leave, an open sub-screen too.</summary>
    public void ShiftToServant(Servant servant)
    {
        if (!servant.CanOpen()) return;
        lastServant = currentServant;
        currentServant = servant;
        currentSubServant = null;
        foreach (var other in servants.ToArray())
            if (other != servant) other.Hide(servant.Depth);
        servant.Show(depth);
        depth = servant.Depth;
    }

    /// <summary>Opens a screen over the current one, in place of another sub-screen.</summary>
    public void ShowSubServant(Servant servant)
    {
        if (!servant.CanOpen()) return;
        var open = currentSubServant;
        currentSubServant = servant;
        open?.Hide(servant.Depth);
        servant.Show(open?.Depth ?? 0);
    }

    /// <summary>Closes a sub-screen; the screen below it is the front one again.</summary>
    public void CloseSubServant(Servant servant)
    {
        if (currentSubServant == servant) currentSubServant = null;
        servant.Hide(Servant.NoHandover);
        if (currentServant is not { showing: true, inTransition: false } below) return;
        below.ShowSurroundings(below.TransitionTime);
        if (ui_.Holders.Top is null) below.Select(forced: false);
    }

    /// <summary>Runs the back action of the screen in front. Does nothing while the screen comes or goes.</summary>
    public void ExitCurrentServant()
    {
        currentServant ??= servants.Find(servant => servant.showing);
        if ((currentSubServant ?? currentServant) is { showing: true, inTransition: false } target) target.OnReturn();
    }

    /// <summary>Runs the back action of the sub-screen, if there is one, and then that of the current screen.</summary>
    [Contract] public void ExitDuel()
    {
        currentSubServant?.OnReturn();
        currentServant?.OnReturn();
    }
}

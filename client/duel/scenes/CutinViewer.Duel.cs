using Corvane3.Media;

namespace Corvane3.UI;

/// <summary>The duel's way to the cut-ins.</summary>
public sealed partial class CutinViewer
{
    private static CutinPlayer Player => Game.Cutins;

    private static bool InDuel => Game.kelcore is { showing: true };

    /// <summary>True if the card has a cut-in. In a duel, false if cut-ins are switched off for its mode.</summary>
    public static bool CutinExist(int code) => (!InDuel || Game.kelcore.Setup.IsOn(ModeOptions.Cutin)) && Player.List.Has(code);

    /// <summary>Ends when the cut-in has gone, or at once while another one plays.</summary>
    public static Task Play(int code, int controller, CancellationToken token = default) =>
        Player.Play(code, controller, InDuel ? AudioManager.PlayBgmKeyCard : null, token);

    public static Task CacheCutin(int code) => CutinExist(code) ? Player.Preload(code) : Task.CompletedTask;
}

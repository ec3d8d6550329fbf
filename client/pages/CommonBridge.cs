using Corvane3.Engine.Drawing;

namespace Corvane3.UI;

/// <summary>What every page can ask of the game. Each screen's own bridge adds to it.</summary>
public class CommonBridge(ReactServantUI host)
{
    private const int MaxCharacters = 12;

    /// <summary>Called by the page when it is mounted.</summary>
    public void NotifyReady() => host.OnPageReady();

    public string Tr(string key) => InterString.Get(key);

    public string TrF(string key, string fallback) => Loc.TrF(key, fallback);

    public string DeckTitle(string name) => Loc.DeckTitle(name);

    public void PlaySe(string label) => Sounds.PlaySE(label);

    public void Back() => Program.instance.ExitCurrentServant();

    [Contract] public string GetPref(string key, string defaultValue) => Config.Get(key, defaultValue);

    public void SetPref(string key, string value) => Config.Set(key, value);

    /// <summary>Returns a picture, or null while it is on its way.</summary>
    [Contract] public Texture? GetTexture(string key) => host.GetTexture(key);

    public void TrackScroll(string className, float rowPitch) => host.TrackScroll(className, rowPitch);

    /// <summary>Lists up to twelve duelists who have an icon, as [{"id":…,"name":…}].</summary>
    [Contract] public string ListCharactersJson()
    {
        var sources = Program.instance.ScriptPictures.Sources;
        var shown = sources.Duelists().Where(duelist => sources.HasAsset("sn" + duelist.Id)).Take(MaxCharacters);
        return Json.Compact(shown.Select(duelist => new { id = duelist.Id, name = duelist.Name }));
    }
}

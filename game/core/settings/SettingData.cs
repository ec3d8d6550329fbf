namespace Corvane3;

/// <summary>What "Data/Settings.json" holds, for players to change by hand. An empty address means the usual one.</summary>
public sealed class SettingData
{
    /// <summary>Attackers that end a duel with an animation of their own, one list for each animation.</summary>
    public List<int> FinalAttackCard89631139 =
    [
        89631139, 53347303, 22804410, 38517737, 30576089, 9433350, 53183600, 23995346, 43228023, 56532353, 2129638, 11443677,
    ];
    public List<int> FinalAttackCard46986414 = [46986414, 92377303, 342673, 21296502, 29436665, 35191415, 38033121, 90960358, 50237654];
    public List<int> FinalAttackCard74677422 = [74677422, 96561011, 64335804, 18491580, 55343236, 6556909];
    public List<int> FinalAttackCard10000000 = [10000000];
    public List<int> FinalAttackCard10000010 = [10000010, 10000080, 10000090];
    public List<int> FinalAttackCard10000020 = [10000020];

    /// <summary>Where the cards not yet released come from, and the file that tells their version.</summary>
    public string PrereleasePackUrl = "";
    public string PrereleasePackVersionUrl = "";
    public string PrereleasePackUrl_DE = "";
    public string PrereleasePackUrl_EN = "";
    public string PrereleasePackUrl_ES = "";
    public string PrereleasePackUrl_FR = "";
    public string PrereleasePackUrl_IT = "";
    public string PrereleasePackUrl_JP = "";
    public string PrereleasePackUrl_KR = "";
    public string PrereleasePackUrl_PT = "";
    public string PrereleasePackUrl_TW = "";
    public string PrereleasePackVersionUrl_DE = "";
    public string PrereleasePackVersionUrl_EN = "";
    public string PrereleasePackVersionUrl_ES = "";
    public string PrereleasePackVersionUrl_FR = "";
    public string PrereleasePackVersionUrl_IT = "";
    public string PrereleasePackVersionUrl_JP = "";
    public string PrereleasePackVersionUrl_KR = "";
    public string PrereleasePackVersionUrl_PT = "";
    public string PrereleasePackVersionUrl_TW = "";

    public string Corvane3VersionUrl = "";

    /// <summary>Prints a card's code on its face.</summary>
    public bool CardRenderPassword = true;

    public List<int> SavedCardSize = [704, 1024];
    public string SavedCardFormat = ".jpg";
    [Contract] public bool BatchMove = true;

    /// <summary>Begins the line of a custom card's text that names its author.</summary>
    public string DiySymbol = "DIY by";
}

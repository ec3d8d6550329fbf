namespace Corvane3;

/// <summary>The cards that are drawn or staged differently from what their record says; "Data/SpecialCards.json" holds them.</summary>
public sealed class SpecialCardLists
{
    public List<int>? FinalAttackCard89631139 =
        [89631139, 53347303, 22804410, 38517737, 30576089, 9433350, 53183600, 23995346, 43228023, 56532353, 2129638, 11443677];
    public List<int>? FinalAttackCard46986414 = [46986414, 92377303, 342673, 21296502, 29436665, 35191415, 38033121, 90960358, 50237654];
    public List<int>? FinalAttackCard74677422 = [74677422, 96561011, 64335804, 18491580, 55343236, 6556909];
    public List<int>? FinalAttackCard10000000 = [10000000];
    public List<int>? FinalAttackCard10000010 = [10000010, 10000080, 10000090];
    public List<int>? FinalAttackCard10000020 = [10000020];
    public List<int>? FrameCard10000000 = [10000000];
    public List<int>? FrameCard10000010 = [10000010];
    public List<int>? FrameCard10000020 = [10000020];
    public List<int>? FrameCard69890967 = [69890967];
    public List<int>? FrameCard6007213 = [6007213];
    public List<int>? FrameCard32491822 = [32491822];
    public List<int>? LevelZeroMonsters = [1686814, 90884403, 26973555, 43490025, 65305468, 52653092, 41522092];

    /// <summary>The code whose cut-in is used, and the codes that share it.</summary>
    public Dictionary<int, List<int>?>? SameCutins = new()
    {
        [89631139] = [89631155],
        [89631141] = [89631142, 89631148, 89631151, 89631154],
        [89943723] = [89943725],
        [46986417] = [46986424, 46986426, 46986430],
        [74677424] = [74677425],
        [44508094] = [44508096],
        [84013237] = [84013240],
        [16178681] = [16178684],
        [5043010] = [5043013],
        [35405755] = [35405756],
        [32828466] = [32828467],
        [37818794] = [37818795],
        [44146295] = [44146296],
        [35952884] = [35952885],
        [6218704] = [6218705],
        [10000000] = [10000004],
        [10000010] = [10000014],
        [10000020] = [10000024],
        [12381100] = [12381101],
        [13331639] = [13331640],
        [22850702] = [22850703],
        [31801517] = [31801518],
        [98127546] = [98127547],
        [98630720] = [98630721],
        [99585850] = [99585851],
    };
}

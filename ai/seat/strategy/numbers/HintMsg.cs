using Corvane3;

namespace Auton.Game.AI;

/// <summary>The purpose of a card prompt, as the hint message before it says.</summary>
public static class HintMsg
{
    public const int Release = 500;
    public const int Discard = 501;
    public const int Destroy = 502;
    public const int Remove = 503;
    public const int ToGrave = 504;
    public const int ReturnToHand = 505;
    public const int AddToHand = 506;
    public const int ToDeck = 507;
    public const int Summon = 508;
    public const int SpSummon = 509;
    public const int Set = 510;
    public const int FusionMaterial = 511;
    public const int SynchroMaterial = 512;
    public const int XyzMaterial = 513;
    public const int Faceup = 514;
    public const int Facedown = 515;
    public const int Attack = 516;
    public const int Defense = 517;
    public const int Equip = 518;
    public const int RemoveXyz = 519;
    public const int Control = 520;
    public const int DestroyReplace = 521;
    [Contract] public const int FaceupAttack = 522;
    [Contract] public const int FaceupDefense = 523;
    [Contract] public const int FacedownAttack = 524;
    [Contract] public const int FacedownDefense = 525;
    public const int Confirm = 526;
    public const int ToField = 527;
    public const int PosChange = 528;
    public const int Self = 529;
    public const int Oppo = 530;
    public const int Tribute = 531;
    public const int DeattachFrom = 532;
    public const int LinkMaterial = 533;
    public const int AttackTarget = 549;
    public const int Effect = 550;
    public const int Target = 551;
    public const int Coin = 552;
    public const int Dice = 553;
    public const int CardType = 554;
    public const int Option = 555;
    [Contract] public const int ResolveEffect = 556;
    public const int Select = 560;
    public const int Position = 561;
    public const int Attribute = 562;
    public const int Race = 563;
    public const int Code = 564;
    public const int Number = 565;
    [Contract] public const int LvRank = 567;
    [Contract] public const int ResolveCard = 568;
    public const int Zone = 569;
    public const int DisableZone = 570;
    [Contract] public const int ToZone = 571;
    public const int Counter = 572;
    public const int Disable = 573;
    public const int OperateCard = 574;
    public const int FUSION = 1056;
    public const int RITUAL = 1057;
    public const int SYNCHRO = 1063;
    public const int XYZ = 1073;
    public const int PENDULUM = 1074;
}

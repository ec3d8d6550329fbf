using System.Numerics;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Utility;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>
/// The root of the interface: the layers on which screens, panels and popups lie, what stands around every screen, and who
/// of them all has the user's input.
/// </summary>
public sealed partial class UIManager : Manager
{
    private readonly List<UIHandler> handlers = [];
    private InputHolders? holders;
    private ElementObjectManager? parts;

    /// <summary>Who has the input. A popup or panel enters itself here.</summary>
    public InputHolders Holders => holders ??= new InputHolders(Node.Tree!, () => Program.instance.FrontServant);

    /// <summary>The panel that keeps the input from every screen.</summary>
    [Contract] public static IInputBlocker? InputBlocker => Program.Current?.ui_.Holders.TopOf<IInputBlocker>();

    /// <summary>The top popup of the older family.</summary>
    [Contract] public PopupBase? currentPopup => Holders.TopOf<PopupBase>();

    /// <summary>The top popup of the newer family.</summary>
    public Popup.Popup? currentPopupB => Holders.TopOf<Popup.Popup>();

    /// <summary>The side panel that has the input.</summary>
    public SidePanel? currentSidePanel => Holders.TopOf<SidePanel>();

    /// <summary>The layer of the popups.</summary>
    public Node popup => Part("Popups");

    /// <summary>The felt behind everything. What lies deeper, such as the table, is seen only while this is off.</summary>
    public Node Ground => Part("Ground");

    public Node SidePanels => Part("SidePanels");

    /// <summary>The layer of the buttons on cards in a duel.</summary>
    public Node duelButton => Part("DuelButtons");

    public Node Toasts => Part("Toasts");

    private ElementObjectManager Parts => parts ??= Node.Get<ElementObjectManager>()!;

    /// <summary>Prepares the user interface. The start has read the texts already, unless something went wrong.</summary>
    public override void Initialize()
    {
        if (!DataFolder.Current.GameData.IsLoaded) InitializeLanguage();
        Engine.Views.ViewLibrary.Retranslate(Node.Tree!); // the exit button is made before the texts are read
        Program.instance.Input.ApplyPadLayout();
    }

    /// <summary>Reads all texts anew in the language that is set.</summary>
    public void InitializeLanguage()
    {
        InterString.Initialize();
        StringHelper.Initialize();
        CardsManager.Initialize();
    }

    public override void PerFrameFunction()
    {
        Holders.Step();
        foreach (var handler in handlers) handler.PerframeFunction();
        CoverHeader();
    }

    /// <summary>Leaves the screen in front. Called by the exit button.</summary>
    public void GoBack() => Program.instance.ExitCurrentServant();

    /// <summary>Puts the texts of the nodes named "#Text..." into the user's language.</summary>
    public static void Translate(Node? root)
    {
        if (!root.Alive()) return;
        foreach (var label in TranslatedLabels(root))
        {
            label.Text = InterString.Get(label.Text.Replace("\r\n", "@n").Replace("\n", "@n"));
            if (label.Node.Name.EndsWith("Menu", StringComparison.Ordinal)) label.FontSize = MenuFontSize(Language.GetConfig());
        }
    }

    /// <summary>Brings another language, or another look of the cards, to all that is shown.</summary>
    public void ChangeLanguage()
    {
        var labels = TranslatedLabels(Node).ToList();
        foreach (var label in labels) label.Text = InterString.GetOriginal(label.Text);
        InitializeLanguage();
        Program.instance.RedrawCards();
        Program.instance.UnloadUnusedAssets();
        Translate(Node);
        Engine.Views.ViewLibrary.Retranslate(Node.Tree!);
        SystemEvent.CallLanguageChangeEvent();
    }

    /// <summary>Brings the layout that is set now to all views, hidden ones too.</summary>
    public void ChangeLayout()
    {
        Node.Tree!.SetLayout(PropertyOverrider.NeedMobileLayout(), DeviceInfo.OnMobile);
        PlaceExitButton();
        foreach (var servant in Program.instance.servants) servant.ChangeLayout();
    }

    /// <summary>Sets which side of the screen the canvas follows: the width at 0, the height at 1.</summary>
    public void SetCanvasMatch(float value, float seconds)
    {
        var canvas = Node.Get<Canvas>()!;
        TweenLifecycle.KillTarget(canvas);
        if (seconds <= 0) canvas.Match = value;
        else Tween.To(canvas, static c => c.Match, static (c, match) => c.Match = match, value, seconds);
    }

    /// <summary>Returns where a point of the world is seen, from the middle of the canvas; null behind the camera.</summary>
    [Contract] public Vector2? WorldToScreenPoint(Camera camera, float x, float y, float z) => Rect!.FromScreen(camera.ToScreen(new Vector3(x, y, z)));

    /// <summary>A length of the canvas in pixels.</summary>
    [Contract] public float ScreenLengthWithScalerX(float length) => length * Node.Get<Canvas>()!.PixelsPerUnit;

    /// <summary>Pixels in units of the canvas.</summary>
    public float ScreenLengthWithoutScalerX(float length) => length * Rect!.Width / Node.Tree!.ScreenSize.X;

    internal Node MakeScreen(string name)
    {
        var node = new Node(name, Part("Screens"));
        node.Rect!.Stretch();
        return node;
    }

    protected override void OnCreated()
    {
        handlers.AddRange(Node.GetInChildren<UIHandler>(inactive: true));
        foreach (var handler in handlers) handler.Initialize();
        PlaceExitButton();
    }

    private static IEnumerable<Label> TranslatedLabels(Node root) =>
        root.GetInChildren<Label>(inactive: true).Where(label => label.Node.Name.StartsWith("#Text", StringComparison.Ordinal));

    private static float MenuFontSize(string language) => language switch
    {
        Language.English or Language.Japanese => 64,
        Language.SimplifiedChinese => 62,
        _ => 60,
    };

    private Node Part(string label) => Parts.GetElement(label) ?? throw new InvalidOperationException($"The view of the interface has no {label}.");
}

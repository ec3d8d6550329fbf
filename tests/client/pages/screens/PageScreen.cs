using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Pages;
using Corvane3.UI;
using LumoSystem.ElementSystem;

namespace Corvane3.Tests.Client;

/// <summary>A screen with a page of a few lines.</summary>
internal sealed class PageScreen : Servant, IViewSource
{
    private readonly string folder = Directory.CreateTempSubdirectory("glyphmoor-").FullName;

    public string Script { get; set; } =
        "mount(() => { useEffect(() => bridge.NotifyReady(), []); return h(Button, { text: useGlobal('screen') + useGlobal('dataVersion'), "
        + "onClick: () => {} }); });";

    public View? Page => servantUI as View;

    public static PageScreen Open(TestGame game, string? script = null)
    {
        var screen = game.Program.AddServant<PageScreen>();
        if (script is not null) screen.Script = script;
        game.Program.Views = screen;
        return screen;
    }

    public Task<Node> MakeAsync(string address)
    {
        File.WriteAllText(Path.Combine(folder, "test.js"), Script);
        var node = Node.Flat("View");
        node.Add<View>();
        node.Rect!.Stretch();
        var root = new Node("Root", node) { Label = ServantUI.LABEL_RT_ROOT };
        root.Rect!.Stretch();
        node.Add(new ElementObjectManager { serializedElements = [root.Get<ElementObject>()!] });
        root.Add<CanvasGroup>();
        var page = new Node("Page", root);
        page.Rect!.Stretch();
        page.Add(new PageRenderer { Page = "test", Files = new PageFiles(folder) });
        return Task.FromResult(node);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Directory.Delete(folder, recursive: true);
    }

    public sealed class View : ReactServantUI
    {
        public Dictionary<string, int> Asked { get; } = [];

        public int DataVersion => (int)React.Globals["dataVersion"]!;

        public int TexVersion => (int)React.Globals["texVersion"]!;

        public string Text => React.Node.GetInChildren<Label>().First().Text;

        /// <summary>How much of the page is to be seen, all veils together.</summary>
        public float Seen => Node.GetInChildren<CanvasGroup>().Aggregate(1f, (seen, group) => seen * group.Opacity);

        protected override CommonBridge CreateBridge() => new(this);

        protected override Task<Sprite?> LoadSpriteForKeyAsync(string key)
        {
            Asked[key] = Asked.GetValueOrDefault(key) + 1;
            return Task.FromResult(key == "own" ? new Sprite(Texture.White) : null);
        }
    }
}

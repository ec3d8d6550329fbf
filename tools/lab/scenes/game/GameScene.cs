using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>The whole game as a player has it who starts it for the first time.</summary>
public class GameScene : ILabScene
{
    public virtual string Name => "game";

    public virtual void Start(LabStage stage)
    {
        var root = DataFolder.Current.Root;
        if (root == Places.LabData && Directory.Exists(root)) Directory.Delete(root, recursive: true); // a flow's own folder is empty already
        Play(stage, stage.Option("puzzle", "") is { Length: > 0 } puzzle ? ["-s", puzzle] : []);
    }

    protected static void Play(LabStage stage, params string[] arguments)
    {
        new DataFolder(DataFolder.Current.Root) { MadePictures = DataFolder.Current.MadePictures }.Enter(); // one that has read nothing yet
        GameStart.ReadOptions();
        if (stage.Tree.HasMobileLayout) Config.Set(ClientOptions.Layout, LayoutChoice.Mobile);
        if (stage.Option("language", "") is { Length: > 0 } language)
        {
            Config.Set(GameOptions.Language, language);
            Config.Set(GameOptions.CardLanguage, language);
            InterString.Initialize();
        }
        var game = new GameStart(stage.Tree, stage.Input, stage.Views) { Arguments = arguments, WarmsPages = stage.HasPlayer }.Begin();
        game.Desktop = stage.Desktop;
        stage.Recorder?.ListenTo(game);
        if (int.TryParse(stage.Option("port", ""), out var port)) game.Link.LocalPort = port; // for a second process to join
        if (!stage.HasPlayer) game.Link.Server = new SeededServer((uint)stage.Number("seed", 1));
        if (int.TryParse(stage.Option("first", ""), out var seat)) game.Link.SoloServerOptions = new Server.ServerOptions { FirstSeat = seat };
    }
}

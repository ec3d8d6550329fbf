using Corvane3.Loop;
using Kestrel.Services;

namespace Corvane3.Tools.Lab;

/// <summary>The game, straight into the deck editor. Options: deck (of the library; an unknown name makes an empty one), language.</summary>
public sealed class DeckEditorScene : GameScene
{
    public override string Name => "editor";

    public override void Start(LabStage stage)
    {
        base.Start(stage);
        OpenAfterBoot(DeckKey.Parse(stage.Option("deck", "Good Boots"))).Forget();
    }

    private static async Task OpenAfterBoot(DeckKey key)
    {
        await Frame.Until(() => Program.instance.BootScreen is null);
        if (!key.Exists) DeckStore.CreateDeck(key.Group, key.Name, clipboard: "", overwrite: false);
        Program.instance.deckEditor.Edit(key);
    }
}

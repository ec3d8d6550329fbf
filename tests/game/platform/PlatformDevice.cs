using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.StandIn;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

/// <summary>A data folder with a platform client of its own. Dispose devices in reverse order.</summary>
internal sealed class PlatformDevice : IDisposable
{
    public const string Password = "under the doormat";
    private const string MemoryFile = "Data/deck-cloud.json";

    private DataFolder data;

    public PlatformDevice(StandInPlatform platform)
    {
        Folder.Write("Data/Services.json", platform.ServicesJson);
        Client = Start(data = Folder.Data);
    }

    public TestFolder Folder { get; } = new();

    public Quillnet Client { get; private set; }

    public List<string> Notices { get; } = [];

    /// <summary>Each deck as "key=first card", sorted.</summary>
    public string Decks => In(() => string.Join(", ",
        from deck in DeckStore.GetGroups().SelectMany(each => DeckStore.GetDecks(each.name))
        let key = new DeckKey(deck.@group, deck.name)
        orderby key.ToString()
        select $"{key}={DeckStore.TryRead(key)!.Main[0]}"));

    public T In<T>(Func<T> work)
    {
        using (data.Enter()) return work();
    }

    /// <summary>Runs the work, and waits also for what it has started in the deck cloud.</summary>
    public T Run<T>(Func<Task<T>> work)
    {
        var task = In(work);
        WaitUntil(() => task.IsCompleted && Client.Decks.WhenIdle().IsCompleted, () => Frame.Loop.Step());
        return task.Result;
    }

    public void Logout() => In(() =>
    {
        Client.Logout();
        return 0;
    });

    public bool Login(string name = "Ann", string password = Password) => Run(() => Client.Login(name, password));

    /// <summary>Writes a deck of one card, keeping the ids of the file that is there.</summary>
    public void Save(string path, int card, double minutes = 0, bool upload = false) => Run(() => Task.FromResult(Write(path, card, minutes, upload)));

    /// <summary>Saves a deck as the player does, without waiting for the deck cloud.</summary>
    public void Change(string path, int card) => In(() => Write(path, card, minutes: 0, upload: true));

    /// <summary>Installs decks of one card that the game brings along.</summary>
    public void Install(params (string Path, int Card)[] decks)
    {
        var entries = decks.Select(deck => ($"Deck/{deck.Path}.zdk", '\uFEFF' + new Deck([deck.Card], [], []).GetZDK()));
        Folder.Write("packaged/data.zip", "");
        File.WriteAllBytes(Folder.PathOf("packaged/data.zip"), TestArchive.Of([.. entries]));
        Assert.Null(In(() => new PackagedArchives(Folder.Data, Folder.PathOf("packaged")).Install("data")));
    }

    /// <summary>Deletes a deck as the deck library does.</summary>
    public void Delete(string path) => Run(() =>
    {
        var (id, key) = (IdOf(path), DeckKey.Parse(path));
        Assert.True(DeckStore.DeleteDeck(key.Group, key.Name).ok);
        return Client.Decks.DeleteDecks([id]);
    });

    /// <summary>Starts the game anew, with this in the file of what it remembers, or without that file.</summary>
    public void Restart(string? memory)
    {
        Client.Dispose();
        if (memory is null) File.Delete(Folder.PathOf(MemoryFile));
        else Folder.Write(MemoryFile, memory);
        Client = Start(data = new DataFolder(data.Root));
    }

    public string IdOf(string path) => In(() => DeckStore.TryRead(DeckKey.Parse(path))!.deckId);

    public void Dispose()
    {
        Client.Dispose();
        Folder.Dispose();
    }

    private static bool Write(string path, int card, double minutes, bool upload)
    {
        var key = DeckKey.Parse(path);
        var deck = DeckStore.TryRead(key) ?? new Deck();
        (deck.Main, deck.type) = ([card], key.Group);
        return deck.Save(key.Name, DateTime.UtcNow.AddMinutes(minutes), upload, showHint: false);
    }

    private Quillnet Start(DataFolder folder)
    {
        folder.Config.Set(GameOptions.SyncDeck, true);
        folder.Notices.Shown += (text, _) => Notices.Add(text);
        return new Quillnet(folder);
    }
}

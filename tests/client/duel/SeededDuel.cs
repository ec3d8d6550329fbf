using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Kestrel.Services;

namespace Corvane3.Tests.Client;

/// <summary>A duel of two random players in the real engine, with the library's decks, as one viewer hears it. The same seed gives the same duel.</summary>
internal sealed class SeededDuel : IDuelAudience, IDisposable
{
    private readonly int viewer;
    private readonly RandomPlayer player;
    private byte[] prompt = [];

    /// <param name="life">Little makes a short duel.</param>
    /// <param name="withOpponents">Also deals the decks of the AI players, so that a new one changes every duel.</param>
    public SeededDuel(ManagedEngine engine, int seed, int viewer, int life = 8000, bool withOpponents = false)
    {
        this.viewer = viewer;
        var files = Directory.GetFiles(DataFolder.Current.PathOf("Deck"), "*.zdk", SearchOption.AllDirectories)
            .Where(file => withOpponents || Path.GetFileName(Path.GetDirectoryName(file)) != StarterDecks.OpponentsGroup).Order().ToArray();
        var random = new Random(seed);
        ReplayPlayer[] players = [Seat(files[seed % files.Length]), Seat(files[random.Next(files.Length)])];
        var setup = new ClassicReplay { Seeds = [(uint)seed], Players = players, StartLp = life, Options = DuelOptions.WithRule(0, 5) };
        Host = new DuelHost(engine, setup, this);
        player = new RandomPlayer((uint)seed, new RulesCards(() => DataFolder.Current.GameData.Cards), [.. players[0].Main]);

        ReplayPlayer Seat(string file)
        {
            var deck = new Deck(file);
            var main = deck.Main.ToArray();
            random.Shuffle(main);
            return new ReplayPlayer(Path.GetFileNameWithoutExtension(file), main, deck.Extra);
        }
    }

    public DuelHost Host { get; }

    /// <summary>What the viewer has heard so far.</summary>
    public List<Package> Heard { get; } = [];

    /// <summary>The whole record of a duel.</summary>
    public static List<Package> Record(int seed, int viewer = Viewer.Everything, int life = 8000)
    {
        using var engine = CardRules.Current();
        using var duel = new SeededDuel(engine, seed, viewer, life);
        duel.Play();
        return duel.Heard;
    }

    /// <summary>Plays to the end, with a call whenever the engine waits.</summary>
    public void Play(Action? atPrompt = null)
    {
        Host.Begin();
        while (!Host.IsOver)
        {
            atPrompt?.Invoke();
            Host.Answer(player.AnswerTo(prompt));
        }
    }

    public bool Has(int eyes) => eyes == viewer || eyes == Viewer.Everything;

    public void Send(int eyes, ReadOnlySpan<byte> packet)
    {
        var package = Package.Parse(packet[1..]);
        if (eyes == viewer) Heard.Add(package);
        if (eyes == Viewer.Everything && package.Id.IsPrompt()) prompt = packet[1..].ToArray();
    }

    public void BeforeAsking(int asked)
    {
    }

    public void Dispose() => Host.Dispose();
}

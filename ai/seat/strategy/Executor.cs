using Kestrel.Bot;

namespace Auton.Game.AI;

/// <summary>
/// The strategy of one seat: a table of actions in order of preference, and hooks for all other decisions.
/// This base class has an empty table and leaves every decision to <see cref="GameAI"/>.
/// </summary>
public abstract partial class Executor
{
    protected Executor(GameAI ai, Duel duel)
    {
        AI = ai;
        Duel = duel;
        Util = new AIUtil(duel);
        Bot = duel.Fields[0];
        Enemy = duel.Fields[1];
    }

    /// <summary>The deck file to play if the seat does not name one.</summary>
    public string Deck { get; set; } = "";

    public Duel Duel { get; }

    /// <summary>The action table. Earlier rows are tried first.</summary>
    public List<CardExecutor> Executors { get; } = [];

    public GameAI AI { get; }
    public AIUtil Util { get; }

    /// <summary>What this player sees from the table.</summary>
    internal Outlook Outlook => field ??= Look();

    /// <summary>The kind of action that a condition is asked about.</summary>
    protected ExecutorType Type { get; private set; }

    /// <summary>The card that a condition is asked about.</summary>
    protected ClientCard Card { get; private set; } = null!;

    /// <summary>The text id of the effect that a condition is asked about, or -1 if the prompt does not name one.</summary>
    protected int ActivateDescription { get; private set; }

    /// <summary>The timing flags of the chain prompt, or -1 outside of chain prompts.</summary>
    protected int CurrentTiming { get; private set; }

    protected ClientField Bot { get; }
    protected ClientField Enemy { get; }

    public void AddExecutor(ExecutorType type, int cardId, Func<bool> func) => Executors.Add(new CardExecutor(type, cardId, func));

    /// <summary>Adds a row without a condition: the action is taken whenever this card is offered.</summary>
    public void AddExecutor(ExecutorType type, int cardId) => Executors.Add(new CardExecutor(type, cardId, null));

    /// <summary>Adds a row for any card.</summary>
    public void AddExecutor(ExecutorType type, Func<bool> func) => AddExecutor(type, CardExecutor.AnyCard, func);

    /// <summary>Adds a row for every card that no other row of this type names.</summary>
    public void AddExecutor(ExecutorType type) => AddExecutor(type, DefaultNoExecutor);

    /// <summary>Sets what the conditions are asked about.</summary>
    public void SetCard(ExecutorType type, ClientCard card, int description, int timing)
    {
        Type = type;
        Card = card;
        ActivateDescription = description;
        CurrentTiming = timing;
    }

    private protected virtual Outlook Look() => new(Duel, AI.Memory);

    protected bool DefaultNoExecutor() => !IsNamedFor(Type);

    /// <summary>True if a row of this type names the current card.</summary>
    private protected bool IsNamedFor(ExecutorType type) =>
        Executors.Any(entry => entry.Type == type && entry.CardId == Card.Id);
}

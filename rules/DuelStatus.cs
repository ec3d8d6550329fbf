namespace Corvane3.Rules;

/// <summary>What a duel waits for.</summary>
public enum DuelStatus
{
    /// <summary>Call <see cref="IRulesDuel.Process"/> again.</summary>
    Running,

    /// <summary>The last message is a prompt; an answer has to come first.</summary>
    Asking,

    /// <summary>The duel has ended, with a winner or a draw.</summary>
    Ended,
}

using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>Awaiting it hands the control back to whoever runs the duel.</summary>
internal readonly struct Stop(ManagedDuel duel, DuelStatus why) : ICriticalNotifyCompletion
{
    public bool IsCompleted => false;

    public Stop GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action goOn) => duel.StopHere(why, goOn);

    public void UnsafeOnCompleted(Action goOn) => duel.StopHere(why, goOn);
}

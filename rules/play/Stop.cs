using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>Returns control to the caller of the duel when awaited.</summary>
internal readonly struct Stop(ManagedDuel duel, DuelStatus why) : ICriticalNotifyCompletion
{
    public bool IsCompleted => false;

    public Stop GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action goOn) => duel.StopHere(why, goOn);

    public void UnsafeOnCompleted(Action goOn) => duel.StopHere(why, goOn);
}

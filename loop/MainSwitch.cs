using System.Runtime.CompilerServices;

namespace Corvane3.Loop;

/// <summary>Awaited, it moves the rest of a method to a loop's main thread.</summary>
public readonly struct MainSwitch : ICriticalNotifyCompletion
{
    private readonly FrameLoop loop;

    internal MainSwitch(FrameLoop loop) => this.loop = loop;

    public bool IsCompleted => loop.IsMainThread;

    public MainSwitch GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action rest) => loop.Post(rest);

    public void UnsafeOnCompleted(Action rest) => loop.Post(rest);
}

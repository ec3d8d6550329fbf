namespace Corvane3.Loop;

/// <summary>Frame waits as plain tasks that resume where their caller runs. The program's end cancels them.</summary>
public static class TaskUtility
{
    [Contract] public static Task WaitOneFrame() => WaitOneFrame(CancellationToken.None);

    public static async Task WaitOneFrame(ILifetime? sceneObject)
    {
        await WaitOneFrame();
        ThrowIfGone(sceneObject);
    }

    public static async Task WaitOneFrame(CancellationToken token)
    {
        var loop = Frame.Loop;
        await Task.Yield();
        if (!loop.IsRunning) throw new OperationCanceledException();
        token.ThrowIfCancellationRequested();
    }

    public static async Task WaitOneFrame(ILifetime? sceneObject, CancellationToken token)
    {
        await WaitOneFrame(sceneObject);
        token.ThrowIfCancellationRequested();
    }

    [Contract] public static async Task WaitUntil(Func<bool> condition)
    {
        while (!condition()) await WaitOneFrame();
    }

    [Contract] public static async Task WaitWhile(Func<bool> condition)
    {
        while (condition()) await WaitOneFrame();
    }

    private static void ThrowIfGone(ILifetime? sceneObject)
    {
        if (sceneObject is not { IsAlive: true }) throw new OperationCanceledException();
    }
}

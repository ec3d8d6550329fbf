using System.Runtime.ExceptionServices;

namespace Corvane3.Rules;

/// <summary>What a step that had to stop leaves behind: its result or failure, and who waits for it.</summary>
internal class StepFrame<T>
{
    private T result = default!;
    private ExceptionDispatchInfo? failure;

    public Action? WhenDone { get; set; }

    public bool IsDone { get; private set; }

    public void Finish(T value)
    {
        result = value;
        Done();
    }

    public void Fail(Exception exception)
    {
        failure = ExceptionDispatchInfo.Capture(exception);
        Done();
    }

    /// <summary>Returns the result, and the frame to its pool; nobody may use it afterwards.</summary>
    public T Take()
    {
        var (taken, failed) = (result, failure);
        result = default!;
        failure = null;
        WhenDone = null;
        IsDone = false;
        Release();
        failed?.Throw();
        return taken;
    }

    protected virtual void Release() { }

    private void Done()
    {
        IsDone = true;
        WhenDone?.Invoke();
    }
}

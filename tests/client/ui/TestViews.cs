using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.UI;
using LumoSystem.ElementSystem;

namespace Corvane3.Tests.Client.Ui;

/// <summary>Views that arrive when the test lets them.</summary>
internal sealed class TestViews : IViewSource
{
    private readonly List<(string Address, TaskCompletionSource<Node> View)> asked = [];

    public int Asked => asked.Count;

    /// <summary>Views come at once.</summary>
    public bool IsQuick { get; set; }

    public Task<Node> MakeAsync(string address)
    {
        var view = new TaskCompletionSource<Node>();
        asked.Add((address, view));
        if (IsQuick) view.SetResult(Make(address));
        return view.Task;
    }

    public bool Has(string address) => address != "unbuilt";

    public void Deliver(int number = 0) => asked[number].View.SetResult(Make(asked[number].Address));

    public void Fail(int number = 0) => asked[number].View.SetException(new IOException("no such view"));

    private static Node Make(string address)
    {
        var view = Node.Flat(address);
        view.Rect!.Stretch();
        var root = new Node("Root", view) { Label = ServantUI.LABEL_RT_ROOT };
        root.Add<CanvasGroup>();
        view.Add<ElementObjectManager>().serializedElements = [root.Get<ElementObject>()!];
        view.Add<ServantUI>();
        return view;
    }
}

/*
 * Keeps the elements of a page under the numbers that its script uses, and turns the script's
 * orders into changes of the scene. Number 0 is the root, made in the constructor; the others come
 * from Create and go with Remove. Orders arrive from the host functions of PageScript, while Tell
 * and Make lead back to it through Script, which must be set before either is used.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>The elements of one page by the numbers that its script gave them.</summary>
internal sealed class PageStage
{
    private readonly Dictionary<int, PageElement> elements = [];
    /// <summary>
    /// Texts of faults already logged, so that one repeated in each rendering does not fill the
    /// log.
    /// </summary>
    private readonly HashSet<string> faults = [];

    public PageStage(string name, Node top, Theme theme, bool isMobile)
    {
        (Name, Theme, Styles) = (name, theme, new StyleReader(theme, isMobile, ReportError));
        var root = new BoxElement(this, 0, name);
        root.Node.SetParent(top);
        root.Node.Rect!.Stretch();
        elements[0] = root;
    }

    /// <summary>What error messages call this page.</summary>
    public string Name { get; }

    public Theme Theme { get; }

    /// <summary>
    /// ChangeLayout puts a new reader here, so one kept elsewhere would go on with the old layout.
    /// </summary>
    public StyleReader Styles { get; private set; }

    public Func<string, Texture?>? Pictures { get; set; }

    /// <summary>
    /// Set after construction, because PageScript needs a finished stage for its own constructor.
    /// </summary>
    public PageScript Script { get; set; } = null!;

    /// <summary>The selected element was taken out of the page.</summary>
    public bool HasLostFocus { get; set; }

    /// <summary>The element that was added last and wants to be selected.</summary>
    public PageElement? Newcomer { get; set; }

    public IEnumerable<PageElement> Elements => elements.Values;

    public PageElement Root => elements[0];

    /// <summary>Brings all elements to the other layout.</summary>
    public void ChangeLayout(bool isMobile)
    {
        // The new reader must be in place before the elements read their styles again.
        Styles = new StyleReader(Theme, isMobile, ReportError);
        foreach (var element in elements.Values) element.ReadStyle();
    }

    /// <summary>
    /// A tag without a case of its own becomes a plain box that still gets the tag: "row" would
    /// make a BoxElement.
    /// </summary>
    public void Create(int id, string tag) => elements[id] = tag switch
    {
        "text" => new TextElement(this, id, tag),
        "picture" => new PictureElement(this, id, tag),
        "layer" => new LayerElement(this, id, tag),
        "icon" => new IconElement(this, id, tag),
        "input" => new InputElement(this, id, tag),
        "scroll" => new ScrollElement(this, id, tag),
        _ => new BoxElement(this, id, tag),
    };

    /// <summary>
    /// An unknown number throws here, as it does in Insert and Remove. For calls from the script,
    /// the host function logs it.
    /// </summary>
    public void Set(int id, string name, JsValue value) => elements[id].Set(name, value);

    public void Insert(int parent, int child, int place) => elements[parent].Insert(elements[child], place);

    public void Remove(int id)
    {
        var element = elements[id];
        // Asked before the element leaves, since afterwards it can no longer be told whether the
        // selection was inside this page.
        var focus = element.Node.Tree?.Events.Focus;
        var hadFocus = focus?.Selected is { } selected && selected.IsInside(Root.Node);
        element.Leave();
        Forget(element);
        // Counts as lost only if nothing is selected now; a selection that survived or moved
        // elsewhere is left alone.
        if (hadFocus && focus!.Selected is null) HasLostFocus = true;
    }

    public JsValue Call(int id, string name, JsValue value)
    {
        // Unlike the orders above, a call may come late, so a number that is gone gives a warning
        // and undefined.
        if (elements.TryGetValue(id, out var element)) return element.Call(name, value);
        Log.Warn($"{Name}: {name} was called on an element that is gone.");
        return JsValue.Undefined;
    }

    public void Tell(PageElement element, string listener, JsValue value) => Script.Tell(element.Id, listener, value);

    public JsValue Make(params ReadOnlySpan<(string Name, JsValue Value)> members) => Script.Make(members);

    /// <summary>Says once what is wrong in the page.</summary>
    public void ReportError(string fault)
    {
        if (faults.Add(fault)) Log.Warn($"{Name}: {fault}");
    }

    /// <summary>Layers stand elsewhere and have to be taken away by themselves.</summary>
    private void Forget(PageElement element, bool isTop = true)
    {
        // The whole branch loses its numbers, but only the top node and layers are destroyed
        // directly. In a box with a text and a layer, the text goes with the box's node and the
        // layer is destroyed by itself.
        elements.Remove(element.Id);
        foreach (var child in element.Children) Forget(child, isTop: false);
        if (isTop || element.IsLayer) element.Node.DestroyNow();
    }
}

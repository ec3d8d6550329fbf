using System.Numerics;
using Corvane3;

namespace LumoSystem.ElementSystem;

/// <summary>What scripts of the edition may name and what has no effect here: parts are labelled when they are authored.</summary>
[Contract]
public partial class ElementObjectManager
{
    public SortedDictionary<string, ElementObject> elements { get; } = [];
    public List<ElementObject> tempElements { get; } = [];
    public Dictionary<string, int> labelCounter { get; } = [];
    public bool applied { get; set; }

    public int error
    {
        get => 0;
        set { }
    }

    public void GetLabels() { }
    public void SetCallback(string label, Action callback) { }
    public void SetNestedCallback(string path, Action callback) { }
    public void SetCallbackInt(string label, Action<int> callback) { }
    public void SetCallbackFloat(string label, Action<float> callback) { }
    public void SetCallbackVector2(string label, Action<Vector2> callback) { }
    public void SetCallbackBool(string label, Action<bool> callback) { }
    public void SetCallbackString(string label, Action<string> callback) { }
    public void SetElement(ElementObject element) { }
    public void ArrangementElements() { }
    public void SetupChildrenElements() { }
    public void SetupSerializedElements() { }
    public void Reset() { }
    public void SetupElements() { }
    public void ApplySerializedElements() { }
    public void CheckSameLabel() { }
}

using System.Numerics;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Duel;

/// <summary>Instantiates the templates of the duel pack by name. One that is missing or broken is logged and gets a stand-in.</summary>
public static class DuelEffects
{
    /// <summary>Makes an effect, or a stand-in if it is missing. Without a parent it is outside every tree, and starts to play once it gets one.</summary>
    public static Node Make(string name, Node? parent = null)
    {
        var node = Load(name) ?? StandIn.Make(name);
        if (parent is not null) node.SetParent(parent);
        return node;
    }

    /// <summary>Plays an effect at a position local to the parent, and destroys it after the given game time.</summary>
    public static Node Play(string name, Node parent, Vector3 position, float seconds, Vector3 angles = default)
    {
        var node = Make(name);
        node.Transform.Position = position;
        node.Transform.Angles = angles;
        node.SetParent(parent);
        node.Destroy(seconds);
        return node;
    }

    private static Node? Load(string name)
    {
        try
        {
            return ABLoader.LoadAetherfallGameObject(name);
        }
        catch (Exception failure) when (failure is ViewException or InvalidDataException)
        {
            Log.Error($"{name} cannot be built: {failure.Message}");
            return null;
        }
    }
}

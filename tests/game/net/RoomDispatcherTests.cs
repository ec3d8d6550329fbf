using System.Reflection;
using ArcanSharp.Network.Enums;
using Corvane3.Net;

namespace Corvane3.Tests.Game;

public class RoomDispatcherTests
{
    /// <summary>A packet that the dispatcher has forgotten would be passed over like those of other servers.</summary>
    [Fact]
    public void Every_method_of_a_handler_gets_its_packet()
    {
        string[] methods = [.. typeof(IRoomHandler).GetMethods().Where(CanBeHeard).Select(method => method.Name)];
        var handler = DispatchProxy.Create<IRoomHandler, Listener>();
        foreach (var method in methods) handler.Dispatch([(byte)Enum.Parse<StocMessage>(method.Replace("StocMessage_", "")), .. new byte[500]]);
        Assert.Contains("StocMessage_Chat", methods);
        Assert.Equal([], methods.Except(((Listener)(object)handler).Heard));
    }

    /// <summary>A proxy takes no spans.</summary>
    private static bool CanBeHeard(MethodInfo method) => method.GetParameters().All(parameter => !parameter.ParameterType.IsByRefLike);

    public class Listener : DispatchProxy
    {
        public List<string> Heard { get; } = [];

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            Heard.Add(targetMethod!.Name);
            return null;
        }
    }
}

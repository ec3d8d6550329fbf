using System.Reflection;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Jint;
using Jint.Native;
using Jint.Runtime;
using Jint.Runtime.Interop;

namespace Corvane3.Pages;

/// <summary>
/// What a page sees of a plain C# object: its public methods, by name. They take and give texts, numbers, truth values and
/// pictures; nothing else of .NET can be reached from there.
/// </summary>
internal static class BridgeObject
{
    public static JsValue Of(Jint.Engine engine, object target)
    {
        var result = new JsObject(engine);
        foreach (var method in target.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance))
        {
            if (method.DeclaringType == typeof(object) || method.GetBaseDefinition().DeclaringType == typeof(object)) continue;
            if (method.IsSpecialName || method.IsGenericMethod) continue;
            result.Set(method.Name, new ClrFunction(engine, method.Name, Caller(engine, target, method)));
        }
        return result;
    }

    public static JsValue ToScript(Jint.Engine engine, object? value) => value switch
    {
        null => JsValue.Null,
        JsValue known => known,
        string text => text,
        bool flag => flag ? JsBoolean.True : JsBoolean.False,
        int or long or short or byte or float or double => Convert.ToDouble(value, null),
        Enum choice => choice.ToString(),
        Texture texture => new PictureValue(engine, texture),
        _ => throw new ArgumentException($"{value.GetType().Name} is nothing that a page can have."),
    };

    private static Func<JsValue, JsValue[], JsValue> Caller(Jint.Engine engine, object target, MethodInfo method)
    {
        var parameters = method.GetParameters();
        var call = MethodInvoker.Create(method);
        return (_, given) =>
        {
            try
            {
                var arguments = new object?[parameters.Length];
                for (var i = 0; i < arguments.Length; i++)
                    arguments[i] = i < given.Length && !given[i].IsUndefined() ? FromScript(given[i], parameters[i].ParameterType) : Usual(parameters[i]);
                var result = call.Invoke(target, arguments.AsSpan());
                if (result is Task task) task.Forget();
                return result is Task or null ? JsValue.Null : ToScript(engine, result);
            }
            catch (Exception failure) when (failure is not JavaScriptException)
            {
                Log.Error($"{target.GetType().Name}.{method.Name}, called by a page, failed", failure);
                throw new JavaScriptException(engine.Intrinsics.Error, $"{method.Name} failed: {failure.Message}");
            }
        };
    }

    private static object? Usual(ParameterInfo parameter) =>
        parameter.HasDefaultValue ? parameter.DefaultValue
        : parameter.ParameterType == typeof(string) ? ""
        : parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null;

    private static object? FromScript(JsValue value, Type type)
    {
        if (type == typeof(string)) return value.IsNull() ? "" : TypeConverter.ToString(value);
        if (type == typeof(bool)) return TypeConverter.ToBoolean(value);
        if (type == typeof(int)) return TypeConverter.ToInt32(value);
        if (type == typeof(long)) return (long)TypeConverter.ToNumber(value);
        if (type == typeof(float)) return (float)TypeConverter.ToNumber(value);
        if (type == typeof(double)) return TypeConverter.ToNumber(value);
        if (type == typeof(Texture)) return (value as PictureValue)?.Texture;
        throw new ArgumentException($"A page cannot give a {type.Name}.");
    }
}

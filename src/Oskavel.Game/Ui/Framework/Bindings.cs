using System.Reflection;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework;

/// <summary>
/// Reports by name any part that an element has not been given. A field that may be null is declared as nullable.
/// </summary>
internal static class Bindings
{
    public static void Check(UIElementBase element)
    {
        if (!element.HasWoken || element.IsDestroyed)
            return;

        var nullability = new NullabilityInfoContext();
        for (Type type = element.GetType(); type != typeof(Component); type = type.BaseType!)
        {
            foreach (FieldInfo field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (IsPart(field.FieldType) && field.GetValue(element) == null && nullability.Create(field).WriteState == NullabilityState.NotNull)
                    Log.Error($"{element.GetType().Name} has nothing in {field.Name}.");
            }
        }
    }

    private static bool IsPart(Type type) => type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(SceneObject));
}

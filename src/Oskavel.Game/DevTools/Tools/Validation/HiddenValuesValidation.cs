using System.Reflection;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;
using Oskavel.Game.Core;
using Oskavel.Game.Core.RemoteSettings;

namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>Names each value in <c>content/config/</c> that has no effect, because a remote setting says something else.</summary>
public sealed class HiddenValuesValidation() : ValidationBase("Hidden values")
{
    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly FieldInfo[] Settings = [.. typeof(QuendleGameConfig).GetFields().Where(setting => setting.FieldType.IsPrimitive)];
    private static readonly ILookup<string, Type> Types = typeof(ConfigAssets).Assembly.GetTypes().ToLookup(type => type.Name);

    public override List<ValidationResult> Run() => [.. Runtime.Current.Content.List("config", "*.json").SelectMany(Check)];

    private static IEnumerable<ValidationResult> Check(string file)
    {
        if (Runtime.Current.Content.ReadJson<JObject>(file) is not { } authored)
            yield break;

        foreach (Type type in Types[Path.GetFileNameWithoutExtension(file)])
        {
            object config = Activator.CreateInstance(type)!;
            foreach (JProperty value in authored.Properties())
            {
                // The getter returns what the game uses. The backing field holds what the file says.
                if (type.GetProperty(value.Name, Members) is not { PropertyType.IsValueType: true } property
                    || type.GetField($"<{value.Name}>k__BackingField", Members) is not { } field
                    || FindSetting(() => property.GetValue(config)) is not { } setting)
                    continue;

                Json.FillAuthored(config, new JObject(value).ToString(), $"content/{file}");
                if (!Equals(property.GetValue(config), field.GetValue(config)))
                    yield return new("Value without effect!", $"{value.Name} in content/{file} is hidden by {setting}", ValidationResultTypes.Warning);
            }
        }
    }

    /// <summary>The first remote setting that a value follows, found by changing each for a moment; null if there is none.</summary>
    private static string? FindSetting(Func<object?> read)
    {
        QuendleGameConfig remote = QuendleExt.GetQuendleGameConfig();
        object? current = read();
        foreach (FieldInfo setting in Settings)
        {
            object kept = setting.GetValue(remote)!;
            // A switch is on above 0.
            setting.SetValue(remote, Convert.ChangeType(Convert.ToSingle(kept) > 0 ? 0 : 1, setting.FieldType));
            bool follows = !Equals(read(), current);
            setting.SetValue(remote, kept);
            if (follows)
                return setting.Name;
        }

        return null;
    }
}

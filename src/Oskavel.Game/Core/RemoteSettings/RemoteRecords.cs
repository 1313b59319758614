using System.Runtime.CompilerServices;
using Oskavel.Engine.App;
using Oskavel.Engine.Storage;

namespace Oskavel.Game.Core.RemoteSettings;

/// <summary>
/// The one way from the text of a remote setting to records. A text is read once, also one that can't be read; whoever asks again gets
/// the same records until the text changes.
/// </summary>
public static class RemoteRecords
{
    /// <summary>
    /// Null when there is no text or it can't be read, which is logged with the setting's key. The caller goes on with its authored
    /// value then.
    /// </summary>
    /// <param name="text">The member of <see cref="QuendleGameConfig"/>.</param>
    public static T? Read<T>(string? text, [CallerArgumentExpression(nameof(text))] string member = "")
        where T : class
    {
        if (text == null || !QuendleExt.IsQuendleEnabled)
            return null;

        var known = Runtime.Current.Static<Known<T>>();
        if (!known.TryGetValue(member, out (string Text, T? Records) last) || last.Text != text)
            known[member] = last = (text, Json.ReadOrDefault<T>(text, member[(member.LastIndexOf('.') + 1)..]));
        return last.Records;
    }

    /// <summary>The same for a setting of which an empty list counts as missing.</summary>
    public static List<T>? ReadFilled<T>(string? text, [CallerArgumentExpression(nameof(text))] string member = "") =>
        Read<List<T>>(text, member) is { Count: > 0 } list ? list : null;

    private sealed class Known<T> : Dictionary<string, (string Text, T? Records)>;
}

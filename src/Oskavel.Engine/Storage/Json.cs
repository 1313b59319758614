using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;
using Oskavel.Engine.App;

namespace Oskavel.Engine.Storage;

/// <summary>
/// The one way from records to JSON text and back. A text is checked for its syntax before any of it is converted, so a
/// broken text (<see cref="JsonReaderException"/>) and a value that does not fit its member
/// (<see cref="JsonSerializationException"/>) are told apart. Comments are allowed.
/// </summary>
public static class Json
{
    /// <summary>Of one text. A log with all of a million would delay the start by a minute.</summary>
    private const int MostFaultsNamed = 10;

    private static readonly RecordContracts Contracts = new();
    private static readonly ColorConverter Colors = new();

    public static string Write(object? value, params IList<JsonConverter> converters) =>
        Write(value, Formatting.None, converters);

    public static string Write(object? value, Formatting formatting, params IList<JsonConverter> converters)
    {
        using var text = new StringWriter();
        using var writer = new JsonTextWriter(text) { Formatting = formatting };
        Serializer(converters).Serialize(writer, value);
        return text.ToString();
    }

    /// <summary>
    /// Reads a record; members that the text lacks keep what the record's constructor gave them. An empty text gives null, or
    /// throws where a number is asked for.
    /// </summary>
    public static T? Read<T>(string text, params IList<JsonConverter> converters)
    {
        CheckSyntax(text);
        using var reader = new JsonTextReader(new StringReader(text));
        return Deserialize<T>(reader, converters);
    }

    /// <summary>
    /// The guarded read for every text that comes from outside: what can't be read is logged under its name, and the
    /// result is null, so the caller keeps its own value. No null of the text reaches the record: a member that is null
    /// keeps its default, and a null in a list is left out. A text that lists nothing but nulls counts as unreadable, and so does one
    /// with an empty text where a record or a list belongs.
    /// </summary>
    public static T? ReadOrDefault<T>(string? text, string name, params IList<JsonConverter> converters)
    {
        if (ReadTokens(text, name) is not { } tokens)
            return default;

        try
        {
            if (FindEmptyTexts(tokens, typeof(T), converters).FirstOrDefault() is { } empty)
                throw new JsonSerializationException(EmptyTexts.Describe(empty.Path));
            RemoveNulls(tokens, name);
            return Deserialize<T>(tokens.CreateReader(), converters);
        }
        catch (JsonException error)
        {
            Log.Error($"{name} can't be read: {error.Message}");
            return default;
        }
    }

    /// <summary>
    /// The read for authored content: a name or a value that does not fit is logged with its place and left out, and the rest
    /// is read.
    /// </summary>
    public static T? ReadAuthored<T>(string? text, string name, params IList<JsonConverter> converters)
    {
        T? record = default;
        if (ReadTokens(text, name) is { } tokens)
            ReadTolerantly(name, converters, serializer => record = serializer.Deserialize<T>(tokens.CreateReader()));
        return record;
    }

    /// <summary>
    /// Reads as <see cref="ReadAuthored{T}"/> does, into a record that keeps all that the text leaves out. A member that is null
    /// counts as left out, at every depth, and so does an empty text where a record or a list belongs, which is logged.
    /// </summary>
    public static void FillAuthored(object record, string? text, string name, params IList<JsonConverter> converters)
    {
        if (ReadTokens(text, name) is not { } tokens)
            return;

        if (tokens is not JObject)
        {
            Log.Error($"{name} can't be read: it holds no object.");
            return;
        }

        foreach (JToken empty in FindEmptyTexts(tokens, record.GetType(), converters).ToArray())
        {
            Log.Error($"{name}: {EmptyTexts.Describe(empty.Path)}");
            empty.Replace(JValue.CreateNull());
        }

        RemoveNulls(tokens, name);
        ReadTolerantly(name, converters, serializer => serializer.Populate(tokens.CreateReader(), record));
    }

    private static T? Deserialize<T>(JsonReader reader, IList<JsonConverter> converters)
    {
        try
        {
            return Serializer(converters).Deserialize<T>(reader);
        }
        catch (Exception error) when (error is not JsonSerializationException)
        {
            throw new JsonSerializationException(error.Message, error);
        }
    }

    private static IEnumerable<JToken> FindEmptyTexts(JToken tokens, Type type, IList<JsonConverter> converters) =>
        EmptyTexts.Find(tokens, type, Serializer(converters));

    private static void RemoveNulls(JToken tokens, string name)
    {
        if (tokens is not JContainer container)
            return;
        if (container is JArray { Count: > 0 } && container.All(IsNull))
            throw new JsonSerializationException("It lists nothing but null.");

        // From the last to the first, so that the logged paths are those of the text.
        foreach (JToken token in container.Descendants().Where(IsNull).Reverse())
        {
            if (token.Parent is JProperty member)
            {
                member.Remove();
            }
            else
            {
                Log.Warning($"{name}: the null at {token.Path} is left out.");
                token.Remove();
            }
        }

        static bool IsNull(JToken token) => token.Type is JTokenType.Null or JTokenType.Undefined;
    }

    // Parsed into tokens first, because a text reader would lose its position at an invalid value.
    private static JToken? ReadTokens(string? text, string name)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;

        try
        {
            CheckSyntax(text);
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            return JToken.Load(reader, new JsonLoadSettings { CommentHandling = CommentHandling.Ignore });
        }
        catch (JsonReaderException error)
        {
            Log.Error($"{name} can't be read: {error.Message}");
            return null;
        }
    }

    private static void ReadTolerantly(string name, IList<JsonConverter> converters, Action<JsonSerializer> read)
    {
        int faults = 0;
        JsonSerializer serializer = Serializer(converters);
        serializer.MissingMemberHandling = MissingMemberHandling.Error;
        serializer.Error += (_, error) =>
        {
            if (++faults <= MostFaultsNamed)
                Log.Error($"{name}: {Describe(error.ErrorContext)}");
            error.ErrorContext.Handled = true;
        };
        read(serializer);
        if (faults > MostFaultsNamed)
            Log.Error($"{name} has {faults} such faults in all.");
    }

    // Some errors, as that of a number beyond all bounds, don't say where they are.
    private static string Describe(ErrorContext fault) => fault.Error.Message.Contains("Path '")
        ? fault.Error.Message
        : $"{fault.Error.Message} Path '{fault.Path}'.";

    /// <summary>Throws for a text that is no JSON, with its line and position.</summary>
    public static void CheckSyntax(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        int open = 0;
        while (reader.Read())
        {
            if (reader.TokenType is JsonToken.StartObject or JsonToken.StartArray)
                open++;
            else if (reader.TokenType is JsonToken.EndObject or JsonToken.EndArray)
                open--;
        }

        if (open > 0)
        {
            throw new JsonReaderException(
                $"The text ends too early. Path '{reader.Path}', line {reader.LineNumber}, position {reader.LinePosition}.",
                reader.Path, reader.LineNumber, reader.LinePosition, null);
        }
    }

    private static JsonSerializer Serializer(IList<JsonConverter> converters) => JsonSerializer.Create(new JsonSerializerSettings
    {
        ContractResolver = Contracts,
        // After the caller's converters, which may write colours in another form.
        Converters = [.. converters, Colors],
        // A text that looks like a date stays the text that it is.
        DateParseHandling = DateParseHandling.None,
        // A member named "$ref" is one like any other; it would make null of its record.
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
    });
}

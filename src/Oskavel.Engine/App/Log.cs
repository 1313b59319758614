namespace Oskavel.Engine.App;

/// <summary>The engine's log: lines go to the running game that the calling code belongs to, also from its worker threads.</summary>
public static class Log
{
    private static readonly AsyncLocal<LogSink?> CurrentSink = new();

    internal static LogSink? Sink
    {
        get => CurrentSink.Value;
        set => CurrentSink.Value = value;
    }

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);
    public static void Exception(Exception error) => Write(LogLevel.Exception, error.ToString());

    private static void Write(LogLevel level, string text)
    {
        if (Sink is { } sink)
            sink.Write(new LogLine(level, text));
        else
            Console.Error.WriteLine($"{level}: {text}");
    }
}

namespace Oskavel.Engine.App;

/// <summary>A line that a <see cref="LogCapture"/> has kept.</summary>
/// <param name="StackTrace">Where an exception was thrown, or a warning or an error was logged; empty for other lines.</param>
public sealed record LogEntry(LogLevel Level, string Message, string StackTrace);

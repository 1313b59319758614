/*
 * Pairs a log text with its level; LogCapture counts errors by the levels' order.
 */
namespace Oskavel.Engine.App;

public enum LogLevel
{
    Info,
    Warning,
    Error,
    Exception,
}

public readonly record struct LogLine(LogLevel Level, string Text);

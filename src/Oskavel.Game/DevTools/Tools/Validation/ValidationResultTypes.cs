/*
 * Ranks a problem; the popup colours its row by this value.
 */
namespace Oskavel.Game.DevTools.Tools.Validation;

public enum ValidationResultTypes
{
    Info = 0,
    Warning = 1,
    Error = 2,
}

/*
 * Carries the results of one run to the popup, which lists and shares them.
 */
using Oskavel.Game.DevTools.Menu.Popups;

namespace Oskavel.Game.DevTools.Tools.Validation;

public sealed record ValidatorPopupArgs(IReadOnlyList<ValidationResult> ValidationResults) : DevPopupArgs;

/*
 * Adds a button to the developer menu that starts a validation run; without a Validator in the
 * scene, pressing it does nothing.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.DevTools.Tools.Validation;

public sealed class ValidatorDevMenuContent : DevMenuContent
{
    private const string TabName = "Validator";

    public override int SortingOrder => 100;

    public override void AddContent() => _devMenu.CreateButton("Run Validations", () => FindObjectOfType<Validator>()?.RunValidations(), TabName);
}

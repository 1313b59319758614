namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>
/// Checks one subject of the content under the current settings. It is made for one run, in the started game scene. A feature lists
/// its own in <c>Feature.CreateValidations</c>.
/// </summary>
public abstract class ValidationBase(string name)
{
    public string Name => name;

    /// <summary>A new list of the problems; empty when there are none.</summary>
    public abstract List<ValidationResult> Run();
}

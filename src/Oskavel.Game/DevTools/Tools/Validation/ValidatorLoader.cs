using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>Runs the validations when its scene starts in developer mode. Otherwise no validator is created.</summary>
public sealed class ValidatorLoader(IReadOnlyList<Feature> features) : Component
{
    protected override void OnStart()
    {
        if (!GameModel.DevModeEnabled)
            return;

        Validator.Instance.Features = features;
        Validator.Instance.RunValidations();
    }
}

using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.DevTools.Menu.Popups;
using Oskavel.Game.Features;

namespace Oskavel.Game.DevTools.Tools.Validation;

/// <summary>Runs the validations and shows what they found in a developer popup.</summary>
public sealed class Validator : Singleton<Validator>
{
    private const float DelaySeconds = 2;

    private readonly ITemplate<ValidatorPopup> _popupTemplate = DevPopupBase.TemplateOf<ValidatorPopup>();
    private readonly List<ValidationResult> _allValidationsResults = [];
    private CancellationTokenSource? _disableCancellation;

    /// <summary>The features whose checks are run with those of the levels.</summary>
    public IReadOnlyList<Feature> Features { get; set; } = [];

    /// <summary>Starts a run and returns at once. A run that is still waiting is cancelled.</summary>
    public void RunValidations()
    {
        CancelRun();
        _disableCancellation = new CancellationTokenSource();
        TaskUtils.AvoidUnobserved(ProcessValidations(_disableCancellation.Token));
    }

    /// <summary>Adds a result to those of the next run. Null is ignored.</summary>
    public void AddValidationResult(ValidationResult? result)
    {
        if (result != null)
            _allValidationsResults.Add(result);
    }

    protected override void OnDestroy() => CancelRun();

    private void CancelRun()
    {
        _disableCancellation?.Cancel();
        _disableCancellation?.Dispose();
    }

    private async Task ProcessValidations(CancellationToken token)
    {
        try
        {
            await Wait.Seconds(DelaySeconds, token);
            List<ValidationResult> results = [.. _allValidationsResults];
            _allValidationsResults.Clear();
            results.AddRange(Validations.Get(Features).SelectMany(validation => validation.Run()));

            DevPopupManager popups = Runtime.Current.World.Require<DevPopupManager>();
            await (results.Count > 0
                ? popups.ShowPopup(_popupTemplate, new ValidatorPopupArgs(results))
                : popups.ShowCommonPopup(withCancel: false, "Validation Complete", "0 problems found."));
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
        }
    }
}

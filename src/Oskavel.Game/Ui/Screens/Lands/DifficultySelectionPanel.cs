using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Draws a new rule for the start popup of an endless land whenever the player changes the difficulty while it is open.</summary>
public sealed class DifficultySelectionPanel : Component
{
    private IDisposable? _choices;

    public required StartLevelPopupContemporary StartLevelPopup { get; init; }

    protected override void OnEnable()
    {
        LocationsManager locations = Runtime.Current.World.Require<LocationsManager>();

        // The popup opens with a rule for the current difficulty, which may have been asked for with certain covers.
        _choices = locations.Difficulty.Skip(1)
            .Select(difficulty => locations.Config.GetRandomGenRule(difficulty))
            .WhereNotNull()
            .Subscribe(StartLevelPopup.SetGenRule);
    }

    protected override void OnDisable() => _choices?.Dispose();
}

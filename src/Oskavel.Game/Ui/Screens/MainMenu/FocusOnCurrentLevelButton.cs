/*
 * Scrolls the map back to the current level on a press, with a sound, and fades the button
 * according to the map's IsCurrentOnScreen.
 */
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Levels.LevelMap;
using R3;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>Leads back to the player's current level, while that is out of sight.</summary>
public sealed class FocusOnCurrentLevelButton : Component
{
    private readonly CompositeDisposable _compositeDisposable = new();

    public required UiNode VisualRoot { get; init; }

    public required Button FocusOnCurrentButton { get; init; }

    public SoundPlacements SoundPlacement { get; init; } = SoundPlacements.UI_MAP_FOCUS_LEVEL;

    protected override void OnStart()
    {
        // The map can be inactive when this starts, so inactive objects are searched too.
        Map map = Runtime.Current.World.Require<Map>(includeInactive: true);
        FocusOnCurrentButton.Clicked.Subscribe(_ =>
        {
            SoundManager.Instance.PlaySound(SoundPlacement);
            map.FocusOnCurrentLevel();
        }).AddTo(_compositeDisposable);
        var fading = VisualRoot.Add<Group>();
        // The value is inverted: true, with the level in view, hides the button.
        map.IsCurrentOnScreen.Subscribe(isSeen => fading.Show(!isSeen)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();
}

/*
 * Shows a button with the count of landmarks found in the level's biome. Build makes the button,
 * its tooltip and an animation; OnWake registers the button as a UI target and merges four sources
 * of change into Refresh, which reads the whole state anew. Two things hide the button
 * independently: Refresh sets whether it is active, while Hide and Restore just scale the root.
 * OnDestroy takes the target back out.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Features.UniqueTiles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens;
using R3;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>Stands for the gallery during a level, once the player has a landmark of its biome. A tap tells how many.</summary>
public sealed class GalleryButton : UIElementBase, IUITarget, IHideOnSuperTileSelection
{
    public const string TargetId = "GalleryButton";

    private Button _button = null!;
    private TooltipButton _tooltip = null!;
    private AuthoredTween _hideAnimation = null!;

    public string GetTargetId() => TargetId;

    public Vector3 GetButtonUiWorldPos() => _button.Object.Position;

    public UiNode GetRectTransform() => _button.Node;

    /// <summary>
    /// Shrinks the root to 0 in 0.2 seconds. Restore plays the same tween backwards, so the two
    /// stay in step.
    /// </summary>
    public void Hide() => _hideAnimation.Restart();

    public void Restore() => _hideAnimation.PlayBackwards();

    protected override void Build(UiNode root)
    {
        root.SizeDelta = StatusBar.ButtonSize;
        _button = root.AddIconButton("gallery", style: Theme.Current.QuietButton with { Size = StatusBar.ButtonSize, IconSize = 38 });
        _button.Object.Name = "Landmarks found";
        _tooltip = _button.Node.AddTooltipButton();
        _tooltip.ContinuesLesson = false; // Its own lesson asks for what it tells.
        _hideAnimation = root.Add(new AuthoredTween("Make room", static button => button.ScaleTo(0, 0.2f)));
    }

    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        _uiManager!.RegisterUiTarget(this);
        // Each of these can change whether the button shows or what it counts. Their values are
        // dropped, as Refresh asks for the current ones.
        Observable.Merge(
                _uiManager.GalleryButtonIsVisible.AsUnitObservable(),
                world.Require<GameManager>().Session.AsUnitObservable(),
                world.Require<UniqueTilesManager>().IsEnabledReactiveProperty.AsUnitObservable(),
                GameModel.OnUnlockAsObservable().AsUnitObservable())
            .Subscribe(_ => Refresh())
            .AddTo(_compositeDisposable);
    }

    protected override void OnDestroy()
    {
        // The null check lets an object be destroyed that never got its manager.
        _uiManager?.UnregisterUiTarget(this);
        base.OnDestroy();
    }

    private void Refresh()
    {
        World world = Runtime.Current.World;
        // The button needs the UI's leave, the landmarks feature switched on and a running
        // session. The last test also binds the session, whose biome is used below.
        if (!_uiManager!.GalleryButtonIsVisible.Value || !world.Require<UniqueTilesManager>().IsEnabled() || world.Require<GameManager>().Session.Value is not { } session)
        {
            _button.Object.SetActive(false);
            return;
        }

        var gallery = world.Require<AdvancedGalleryManager>();
        int found = gallery.GetUnlockedItemsCount(GalleryPage.UniqueTiles, session.Biome.Value);
        // With none found the button stays hidden. With 3 of 12 it shows, and the tooltip's text
        // gets "3" and "12".
        _button.Object.SetActive(found > 0);
        _tooltip.SetPlainText(Localization.LocalizeCode("gallery_button_tooltip", $"{found}", $"{gallery.GetTotalItemsCount(GalleryPage.UniqueTiles, session.Biome.Value)}"));
    }
}

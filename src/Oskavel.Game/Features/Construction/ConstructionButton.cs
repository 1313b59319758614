/*
 * Puts a castle button on the HUD that opens the ConstructionUI popup. Build creates the button,
 * and OnWake then ties its visibility to the slots of ConstructionManager and the create mode of
 * GameManager, so it needs the button to exist.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Construction;

/// <summary>Opens the list of blueprints. It shows while some are for sale and no tile is being placed or erased.</summary>
public sealed class ConstructionButton : UIElementBase
{
    private Button _button = null!;

    protected override void Build(UiNode root)
    {
        ButtonStyle style = Theme.Current.QuietButton with { IconSize = 48 };
        // The single argument sets both width and height, so the root is a square as high as the
        // style's button.
        root.SizeDelta = new Vector2(style.Size.Y);
        _button = root.AddIconButton("castle", static () => Runtime.Current.World.Require<PopupManager>().Open<ConstructionUI>(), style);
        _button.Object.Name = "Buy a blueprint";
    }

    protected override void OnWake()
    {
        base.OnWake();
        World world = Runtime.Current.World;
        // Either value changing decides anew: 3 slots show the button in CreateModes.None and hide
        // it in any other mode.
        world.Require<ConstructionManager>().Slots
            .CombineLatest(world.Require<GameManager>().CreateMode, static (slots, mode) => slots.Count > 0 && mode == CreateModes.None)
            .Subscribe(_button.Object.SetActive)
            .AddTo(_compositeDisposable);
    }
}

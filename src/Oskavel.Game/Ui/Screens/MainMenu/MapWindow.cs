/*
 * Puts the round buttons and the special offers over the level map, and moves the map to the
 * current level each time the window is activated. OnCreated has to run before that, as it finds
 * the Map. Explain shows a tooltip on a helper node placed over a point of the world, and a new
 * MapFocusPosition hides it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Levels;
using Oskavel.Game.Levels.LevelMap;
using Oskavel.Game.Monetization.SpecialOffers.Buttons;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Tooltips;
using Oskavel.Game.Ui.Screens.Lands;
using R3;

namespace Oskavel.Game.Ui.Screens.MainMenu;

/// <summary>The interface over the level map, which itself belongs to the scene.</summary>
public class MapWindow : MainMenuWindow
{
    /// <summary>
    /// An empty node that gives the tooltip something in the interface to hang on. It is moved and
    /// used again for each explanation.
    /// </summary>
    private UiNode _explained = null!;
    /// <summary>
    /// Null until the first call of Explain, which the subscription in OnCreated has to allow for.
    /// </summary>
    private Tooltip? _explanation;

    protected Map Map { get; private set; } = null!;

    public override MainMenuStates GetWindowType() => MainMenuStates.Map;

    /// <summary>Shows a tooltip at a place of the map, until the map moves.</summary>
    public void Explain(Vector3 worldPos, string text)
    {
        // Goes from the world to the camera's viewport and from there to the canvas; the depth is
        // dropped on the way.
        Vector3 seen = Runtime.Current.World.Require<CameraController>().GetCamera()!.WorldToViewport(worldPos);
        _explained.Position = MathExt.GetWorldPosFromViewportPosUnclamped(_explained.Canvas!.Node, new Vector2(seen.X, seen.Y));
        _explanation = Runtime.Current.World.Require<TooltipManager>().ShowUITooltip(_explained, text);
    }

    protected override void Build(UiNode root)
    {
        root.Fill();
        _explained = root.AddChild(new UiNode("Explained") { SizeDelta = new Vector2(80) });
        ButtonStyle round = Theme.Current.Button with { Size = new Vector2(84), IconSize = 44 };
        Button focus = root.AddIconButton("target", style: round);
        // Offsets count up and to the right, so -20 and 132 move the button in from the right edge
        // and up from the bottom.
        focus.Node.At(Align.BottomRight, round.Size, new Vector2(-20, 132));
        Button lands = root.AddIconButton("lands", style: round);
        lands.Node.At(Align.BottomLeft, round.Size, new Vector2(20, 132));
        root.Add(new LocationsButton { VisualRoot = lands.Node, Button = lands });
        root.Add(new FocusOnCurrentLevelButton { VisualRoot = focus.Node, FocusOnCurrentButton = focus });
        ((UiNode)new UITemplate<SpecialOffersMapScreenUi>().Create(root).Object).At(Align.TopLeft, Vector2.Zero, new Vector2(20, -110));
    }

    public override void OnCreated()
    {
        base.OnCreated();
        Map = Runtime.Current.World.Require<Map>(includeInactive: true);
        Runtime.Current.World.Require<GameManager>().MapFocusPosition.Subscribe(_ => _explanation?.Hide()).AddTo(_compositeDisposable);
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        Map.FocusOnCurrentLevel();
    }
}

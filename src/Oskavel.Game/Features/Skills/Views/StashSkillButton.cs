/*
 * Draws the stashed tile and moves it between the hand and the button. StashSkill owns the states
 * and their timing; OnFrame only follows them, moving _way towards 1 while the skill has a tile
 * and towards 0 while it returns. Position, size and the icon's visibility all derive from _way.
 * Render runs only when the tile itself changes.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Features.Skills.Views;

/// <summary>Puts the current tile away or takes it back. The tile flies between the hand and the button, and lies on it meanwhile.</summary>
public sealed class StashSkillButton : SkillButtonBase
{
    private const float TileSize = 84, ScaleInHand = 2;

    private StashSkill _stash = null!;
    private Image _flyingHex = null!;
    private HexCoverData? _rendered;

    /// <summary>Where the tile is: 0 in the hand, 1 on the button.</summary>
    private float _way;

    public override void Init(SkillsManager manager, SkillBase skill)
    {
        // Has to precede the base call, which subscribes to the observables below, and those read
        // _stash.
        _stash = (StashSkill)skill;
        base.Init(manager, skill);
        // A tile restored from a save starts on the button instead of flying in from the hand.
        _way = _stash.HasTile ? 1 : 0;
    }

    protected override void Build(UiNode root)
    {
        base.Build(root);
        _flyingHex = Face.Node.AddIcon("tile", TileSize);
        _flyingHex.Object.Name = "Stashed tile";
        _flyingHex.Object.SetActive(false);
    }

    /// <summary>
    /// Charges alone don't decide here: while a tile is put away the button must still take the
    /// press that returns it.
    /// </summary>
    protected override Observable<bool> ObserveIsEmpty(SkillBase skill) => _stash.State.Select(static state => state == StashStates.NotReady);

    /// <summary>The charge is spent when the tile comes back, but the player has used it by putting the tile away.</summary>
    protected override Observable<int> ObserveShownCharges(SkillBase skill) =>
        skill.ChargesCount.CombineLatest(
            _stash.State, _stash.IsFree, (charges, _, isFree) => _stash.HasTile && !isFree ? Math.Max(0, charges - 1) : charges);

    protected override void Use()
    {
        if (_stash.State.Value == StashStates.Full)
            _stash.SpendSkill();
        else
            base.Use();
    }

    protected override void OnFrame()
    {
        HexCoverData? tile = _stash.StashHex.Value;
        if (tile != _rendered)
            Render(tile);
        if (tile == null)
            return;

        // The share of the way for this frame: 0.02 seconds of a 0.5 second transition give 0.04.
        // The lower bound avoids a division by zero.
        float step = Runtime.Current.Clock.DeltaTime / MathF.Max(_stash.TransitionTime, 0.01f);
        _way = _stash.State.Value == StashStates.Full ? 1 : Math.Clamp(_way + (_stash.HasTile ? step : -step), 0, 1);
        // Smooths the start and the end of the flight: 0.25 becomes about 0.16, while 0, 0.5 and 1
        // stay as they are.
        float eased = _way * _way * (3 - 2 * _way);
        // The hand's place is looked up only while the tile is off the button. If there is none,
        // the button's own position is used and the tile just changes size.
        Vector3 hand = _way < 1 && Runtime.Current.World.Find<CurrentTilePlaceTarget>() is { } target ? new Vector3(target.GetRect().Center, 0) : GetUiPos();
        _flyingHex.Node.Position = Vector3.Lerp(hand with { Z = GetUiPos().Z }, GetUiPos(), eased);
        _flyingHex.Node.LocalScale = new Vector3(float.Lerp(ScaleInHand, 1, eased));
        Icon.Object.SetActive(_way < 0.8f);
    }

    private void Render(HexCoverData? tile)
    {
        _rendered = tile;
        _flyingHex.Object.SetActive(tile != null);
        if (tile == null)
        {
            // Lets the next tile start from the hand again.
            _way = 0;
            Icon.Object.SetActive(true);
            return;
        }

        var room = Runtime.Current.World.Require<SingleHexRenderRoom>();
        room.Render(tile);
        _flyingHex.Sprite = new TextureSprite(room.Picture!);
    }
}

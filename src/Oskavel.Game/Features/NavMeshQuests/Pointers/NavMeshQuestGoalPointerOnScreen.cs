/*
 * Init ties the balloon to a target and to the hand's current tile. Whenever that tile changes,
 * Close shrinks the balloon and Cycle then starts an endless round of pictures. Both keep their
 * animation in _sequence, so that the next change, the completion of the target or the destruction
 * of the pointer can stop it.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Widgets;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>
/// A balloon over a target that calls for its traveller, picture after picture. It asks for the cover when the current tile has it.
/// </summary>
public sealed class NavMeshQuestGoalPointerOnScreen() : NavMeshQuestPointerBase(DisplayTypes.OnScreen)
{
    private const float Diameter = 64;
    private const float PopSeconds = 0.3f;
    private const float PauseSeconds = 1.5f;
    private const float Dip = 25;

    private UiNode _helpBalloon = null!;
    private Image _helpBalloonImage = null!;
    private Tween? _sequence;

    public void Init(NavMeshQuestTarget target, NavMeshQuestTargetHex targetHex)
    {
        Follow(target.Object, targetHex.HexCoord);
        BiomeTypes biome = Runtime.Current.World.Require<GameManager>().Session.Value?.Biome.Value ?? BiomeTypes.Standard;
        Sprite traveller = Sprites.Get(IconsOf(targetHex.CoverType).PointerSprite);
        Sprite cover = ConfigAssets.Get<CoverTypesConfig>().GetSprite(biome, targetHex.CoverType);

        _helpBalloon.LocalScale = Vector3.Zero;
        // A tile with two sectors of the target's cover shows the cover, then the traveller. A
        // tile without that cover, or no tile at all, gives a count that is not above zero and
        // shows just the traveller.
        CurrentTile.Where(_ => !targetHex.Reached)
            .Subscribe(tile => Close().OnComplete(() => Cycle(tile?.CoverCount(targetHex.CoverType) > 0 ? [cover, traveller] : [traveller])))
            .AddTo(_compositeDisposable);
        // No Cycle follows this Close, so the balloon stays shrunk.
        Model.OnTargetCompletedAsObservable.Where(reached => reached == targetHex).Subscribe(_ => Close()).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root)
    {
        Color rim = Color.Parse("F0B13C");
        VisualRoot.SizeDelta = new Vector2(2 * Diameter);
        // The lift is limited to 64 + 25 / 2 = 76.5.
        UiNode lifted = AddLifted(new ZoomScaler { UsesHeight = true, ScaleFromZoom = ScaleFromHeight, MaxLift = Diameter + Dip / 2 });
        _helpBalloon = lifted.AddChild("Balloon");
        _helpBalloon.AddDisc("Rim", Diameter, rim, shadow: 10);
        _helpBalloon.AddIcon("pin", 1.6f * Diameter, rim).Node.LocalEuler = new Vector3(0, 0, 180);
        _helpBalloonImage = _helpBalloon.AddDisc("Face", Diameter - 8, Theme.Current.Panel.Color).Node.AddIcon("question", 42);
    }

    protected override void OnDestroy()
    {
        // The round has no end of its own and would go on changing the balloon after the pointer
        // is gone.
        _sequence?.Kill();
        base.OnDestroy();
    }

    private Tween Close()
    {
        // The running animation is stopped first, as it scales the same balloon.
        _sequence?.Kill();
        return _sequence = _helpBalloon.ScaleTo(0, PopSeconds).Ease(Ease.OutQuad);
    }

    private void Cycle(Sprite[] pictures)
    {
        // The last round may have been stopped in mid-dip, up to 25 below the start.
        _helpBalloon.AnchoredPosition = Vector2.Zero;
        var sequence = new Sequence();
        foreach (Sprite picture in pictures)
        {
            // The picture is swapped while the balloon has no size, so the change is not seen. The
            // even number of loops brings it back to its starting height before it shrinks.
            sequence.Append(() => _helpBalloonImage.Sprite = picture)
                .Append(Scale(0, 1).Ease(Ease.OutBack))
                .Append(_helpBalloon.AnchoredMoveYTo(-Dip, 0.5f).Ease(Ease.InOutSine).Loop(6, LoopKind.BackAndForth))
                .Append(Scale(1, 0))
                .AppendPause(PauseSeconds);
        }

        _sequence = sequence.LoopForever();

        Tween Scale(float from, float to) => Tween.Between(from, to, PopSeconds, scale => _helpBalloon.LocalScale = new Vector3(scale));
    }
}

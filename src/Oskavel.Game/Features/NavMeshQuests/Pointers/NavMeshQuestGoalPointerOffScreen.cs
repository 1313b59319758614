/*
 * Shows the goal icon of the target's cover on a pin, which brings the camera to the target when
 * tapped.
 */
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Points to a target that is out of view, until it is reached.</summary>
public sealed class NavMeshQuestGoalPointerOffScreen() : NavMeshQuestPointerBase(DisplayTypes.OffScreen)
{
    private Image _icon = null!;

    public void Init(NavMeshQuestTarget target, NavMeshQuestTargetHex targetHex)
    {
        // Must come first, since Follow sets the controller through which Model is read below.
        Follow(target.Object, targetHex.HexCoord);
        _icon.Sprite = Sprites.Get(IconsOf(targetHex.CoverType).GoalSprite);
        Model.OnTargetCompletedAsObservable.Where(reached => reached == targetHex).Subscribe(_ => IsWanted = false).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root) => _icon = AddFocusPin("question", Color.Parse("F0B13C"));
}

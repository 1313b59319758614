using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>Points to an actor that is out of view, while the hand's current tile can lengthen its way.</summary>
public sealed class NavMeshQuestPointerOffScreen() : NavMeshQuestPointerBase(DisplayTypes.OffScreen)
{
    private Image _icon = null!;

    public void Init(NavMeshQuestActor actor, NavMeshQuestActorHex actorHex)
    {
        Follow(actor.Object, actorHex.HexCoord);
        _icon.Sprite = Sprites.Get(IconsOf(actorHex.CoverType).PointerSprite);
        HandHas(actorHex.CoverType).Subscribe(fits => IsWanted = fits).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root) => _icon = AddFocusPin("question", Color.Parse("3FA9E0"));
}

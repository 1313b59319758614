using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Ui.Framework.Tooltips;

namespace Oskavel.Game.Features.NavMeshQuests.Pointers;

/// <summary>
/// Marks an actor or a target that is walled in, on the screen and beyond it. The first one says by itself what that means, and how
/// to get out of it; all say it when they are tapped.
/// </summary>
public sealed class NavMeshQuestBlockedPointer() : NavMeshQuestPointerBase(DisplayTypes.Both)
{
    protected override bool ShowsWhileBlocked => true;

    public void Init(SceneObject target, HexCoord hexCoord) => Follow(target, hexCoord);

    public override void FocusOnQuest()
    {
        base.FocusOnQuest();
        Explain();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (Controller.BlockedEntities.Count == 1)
            Explain();
    }

    protected override void Build(UiNode root)
    {
        AddFocusPin("blocked", Color.Parse("DB3430"));
        OpaqueParts = [new Rect(-46, -46, 92, 92)];
    }

    private void Explain() => Runtime.Current.World.Require<TooltipManager>().Explain(Controller, PlaceOfFollowed);
}

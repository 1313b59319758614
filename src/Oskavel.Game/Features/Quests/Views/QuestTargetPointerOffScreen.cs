using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Features.Production.Views;
using R3;

namespace Oskavel.Game.Features.Quests.Views;

/// <summary>The badge of a quest that is out of view. It shows only while the pending tile would change the quest's progress.</summary>
public sealed class QuestTargetPointerOffScreen() : QuestTargetPointerBase(DisplayTypes.OffScreen)
{
    private const float Diameter = 68;

    public override void Init(QuestManager questManager, Quest quest)
    {
        base.Init(questManager, quest);
        quest.PendingGain.Subscribe(gain => IsVisible = gain != 0).AddTo(_compositeDisposable);
    }

    protected override void Build(UiNode root) =>
        Badge = ProductionBadge.AddToPin(AddPin(Diameter, rim: Theme.Current.Panel.Color).Node, Diameter, root);
}

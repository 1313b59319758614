using Oskavel.Game.Features.Production.Views;
using Oskavel.Game.Ui.Framework.Targets;
using R3;

namespace Oskavel.Game.Features.Quests.Views;

/// <summary>A pointer that shows a quest's cover and progress.</summary>
public abstract class QuestTargetPointerBase(TargetPointerBase.DisplayTypes displayType) : TargetPointerBase(displayType)
{
    public ProductionBadge Badge { get; protected set; } = null!;

    /// <summary>Overrides call the base first.</summary>
    public virtual void Init(QuestManager questManager, Quest quest) => Badge.Follow(quest).AddTo(_compositeDisposable);
}

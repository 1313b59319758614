using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Core;

namespace Oskavel.Game.Ui.Screens.StartLevel;

/// <summary>The covers of a level in the Contemporary skin. Its object holds nothing but their items.</summary>
public sealed class StartLevelCoverTypesContainer : Component
{
    /// <param name="isHide">Keeps every cover secret.</param>
    public void Setup(IEnumerable<StartLevelCoverTypeItem.InitData> covers, bool isHide)
    {
        ClearCoverTypes();
        foreach (StartLevelCoverTypeItem.InitData cover in covers.Where(cover => cover.CoverType != CoverTypes.Dummy))
            StartLevelCoverTypeItem.Template.Create(Object).Init(cover, isHide);
    }

    public void ClearCoverTypes() => Object.DestroyAllChildren(isImmediate: false);
}

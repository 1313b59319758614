namespace Oskavel.Game.Tutorial.Book;

/// <summary>The topics of the <see cref="TutorialPopup"/>.</summary>
public enum TutorialPopupStepTypes
{
    TileMatching = 0,
    Lose = 1,
    Stash = 2,
    Eraser = 3,
    ProductionBuildings = 4,
    GreatBuildings = 5,
}

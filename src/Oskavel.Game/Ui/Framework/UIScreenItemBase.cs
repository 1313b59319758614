namespace Oskavel.Game.Ui.Framework;

/// <summary>Something that <see cref="UiItemsManager"/> shows over a point of the board for a while.</summary>
public abstract class UIScreenItemBase : UIElementBase
{
    /// <summary>In seconds.</summary>
    public float LifeTimeDuration { get; init; } = 3;
}

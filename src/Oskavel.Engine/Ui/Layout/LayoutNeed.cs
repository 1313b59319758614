namespace Oskavel.Engine.Ui.Layout;

/// <summary>How much room something wants along one axis.</summary>
/// <param name="Flexible">Its share of the room that is left over when all have their preferred size.</param>
public readonly record struct LayoutNeed(float Min, float Preferred, float Flexible = 0f);

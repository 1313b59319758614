/*
 * Tells tall screens from the rest; Screen reports a square one as Landscape.
 */
namespace Oskavel.Engine.App;

public enum ScreenOrientation
{
    Landscape,
    Portrait,
}

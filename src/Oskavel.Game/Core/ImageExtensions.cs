/*
 * Sets an image's alpha to the given value, without clamping it here.
 */
using Oskavel.Engine.Ui;

namespace Oskavel.Game.Core;

public static class ImageExtensions
{
    public static void SetAlpha(this Image target, float alpha) => target.Alpha = alpha;
}

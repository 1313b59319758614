/*
 * Shows the count of a lock as a number without a prefix.
 */
namespace Oskavel.Game.Features.BoardEffects.Items.Locks;

public sealed class LockWithTurnsHexViewItem : CountedHexViewItem;

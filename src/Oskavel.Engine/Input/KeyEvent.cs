/*
 * Reports a key going down or up; repeats carry IsDown true again.
 */
namespace Oskavel.Engine.Input;

public readonly record struct KeyEvent(Key Key, bool IsDown);

namespace Dunetrekka.Engine;

// What a component can hear of the pointer. An event goes to the nearest object, from the one hit upwards, that handles it.

public interface IPointerEnter { void OnPointerEnter(PointerEvent news); }
public interface IPointerExit { void OnPointerExit(PointerEvent news); }
public interface IPointerDown { void OnPointerDown(PointerEvent news); }

/// <summary>The release always reaches the object that was first pressed.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent news); }

/// <summary>Down and up on the same handler without a drag between them.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent news); }

/// <summary>Something that stray clicks can do no harm to, as they only go on: whoever clicks fast needn't wait.</summary>
public interface IEagerClick : IPointerClick;

/// <summary>A press on something that could be dragged.</summary>
public interface IPotentialDrag { void OnPotentialDrag(PointerEvent news); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent news); }
public interface IDrag { void OnDrag(PointerEvent news); }
public interface IEndDrag { void OnEndDrag(PointerEvent news); }
public interface IScroll { void OnScroll(PointerEvent news); }

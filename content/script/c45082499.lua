-- Armsheart Pot Lid
local s = GetID()

function s.initial_effect(c)
  aux.AddArmsheartWeapon(c, 500, {code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT})
end

-- Armsheart Flail
local s = GetID()

function s.initial_effect(c)
  aux.AddArmsheartWeapon(c, 300, {code = EFFECT_EXTRA_ATTACKS, value = 1})
end

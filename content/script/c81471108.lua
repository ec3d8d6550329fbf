-- Armsheart Pitchfork
local s = GetID()

function s.initial_effect(c)
  aux.AddArmsheartWeapon(c, 800, {code = EFFECT_PIERCES_DEFENSE})
end

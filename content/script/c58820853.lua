-- Duskplume Ringleader
local s = GetID()

function s.isSmall(m) return aux.IsDuskplume(m) and m:IsLevelBelow(3) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_BATTLE_DAMAGE, canMiss = true, condition = aux.HasHurt}, aux.Summons(s.isSmall, LOCATION_DECK, POS_FACEUP_DEFENSE)))
end

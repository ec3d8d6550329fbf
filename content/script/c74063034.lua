-- Made from Spare Parts
local s = GetID()

function s.isJack(m) return m:IsSetCard(0x2A6) end
function s.isWinder(m) return m:IsCode(86120751) end

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_FUSION, monster = s.isJack, own = LOCATION_MZONE | LOCATION_GRAVE, other = LOCATION_GRAVE, to = LOCATION_REMOVED})
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, condition = aux.ArrivedEarlier, cost = aux.BanishSelf}, aux.Searches(s.isWinder)))
end

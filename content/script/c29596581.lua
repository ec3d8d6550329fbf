-- Voltwyrm Long Rumble
local s, id = GetID()

function s.isOther(card) return aux.IsVoltwyrm(card) and not card:IsCode(id) end
function s.isRecovered(card) return s.isOther(card) and card:IsFaceup() end

function s.initial_effect(c)
  aux.AddVoltwyrm(c, Effect.Ignition, aux.Searches(s.isRecovered, LOCATION_GRAVE | LOCATION_REMOVED), aux.Summons(s.isOther, LOCATION_DECK, POS_FACEUP_DEFENSE))
end

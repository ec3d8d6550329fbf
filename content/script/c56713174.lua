-- Voltwyrm Lamp-Snuffer
local s, id = GetID()

function s.isCopy(card) return card:IsCode(id) end

function s.initial_effect(c)
  aux.AddVoltwyrm(c, Effect.Quick, aux.Searches(s.isCopy), aux.Searches(aux.AND(aux.IsVoltwyrm, aux.NOT(s.isCopy))))
end

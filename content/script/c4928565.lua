-- Veilthorn Eel-Wife
local s, id = GetID()

function s.isDeep(player) return Duel.CountCards(player, LOCATION_DECK) >= 3 end

function s.dredge(_, p)
  local choice = aux.SelectEffect(p, {s.isDeep(p), aux.Stringid(id, 2)}, {s.isDeep(1 - p), aux.Stringid(id, 1)})
  if choice then aux.Mill(choice == 1 and p or 1 - p, 3) end
end

function s.initial_effect(c)
  aux.AddVeiledEntry(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 3, count = 1, key = 2, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    possible = function(_, p) return s.isDeep(p) or s.isDeep(1 - p) end, operation = s.dredge,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 3, count = 1, key = 3, condition = aux.MovedByEffect}, aux.Mills(2)))
end

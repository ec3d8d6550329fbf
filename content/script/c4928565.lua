-- Veilthorn Eel-Wife
local s, id = GetID()

function s.dredge(_, p) aux.Mill(Duel.SelectOption(p, aux.Stringid(id, 2), aux.Stringid(id, 1)) == 1 and p or 1 - p, 3) end

function s.initial_effect(c)
  aux.AddVeiledEntry(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 3, count = 1, key = 2, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, operation = s.dredge,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, desc = 3, count = 1, key = 3, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, condition = aux.MovedByEffect,
    operation = function(_, p) aux.Mill(p, 2) end,
  })
end
